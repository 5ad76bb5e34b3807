/*
 * Turns a room design into a template that builds floors, walls, furniture and area markers under
 * one object. The set is stored first, because Furnish takes its models from there. The outline
 * walls come before Equip, which looks them up by position. What depends on a wall is put into its
 * lists here, and RemovableWall.Open later switches it on or off.
 */
using CorvaneCore.SystemExtensions;
using Vantor.Gameplay.Models;
using Vantor.LevelGenerator.Layout;

namespace Vantor.LevelGenerator.Rooms;

partial class RoomTemplate
{
    /// <summary>In metres: like a wall, a blocker stops the sight too.</summary>
    const float BlockerHeight = 3;

    BuildingSet _set = null!;

    /// <param name="looks">Chooses among floors and walls, so that no two of a kind are quite the same.</param>
    public static Template<RoomTemplate> For(RoomChoice choice, int tileSize, Random looks) =>
        For(choice, RoomDesign.All[choice.Name], tileSize, looks);

    /// <summary>The same with another design than that of rooms.json.</summary>
    public static Template<RoomTemplate> For(RoomChoice choice, RoomDesign design, int tileSize, Random looks) => new(choice.Name, room =>
    {
        BuildingSet set = room._set = BuildingSet.Named(design.Set);
        // A custom room's own size takes precedence over that of the design.
        GridRect cells = GridRect.At(default, choice.Custom?.RoomSizeGrid ?? new(design.Width, design.Length));
        room.DoorTemplates = choice.Custom?.DoorTemplates ?? set.Doors;

        foreach (GridPoint cell in cells.Cells())
            room.Object.AddScenery(set.Floors.RandomPick(looks), Place(cell.Middle()), turn: 90 * looks.Next(4));
        foreach ((GridPoint tile, GridPoint direction) in cells.Outline())
        {
            SceneObject edge = room.Object.Child("Wall", Place(tile.EdgeMiddle(direction)));
            // Turned against the way out, so that the wall faces its cell.
            edge.LocalRotation = Quaternion.LookAlong(-direction.ToVector().Raised());
            room.AddWall(edge, tile, direction, choice.Custom).TallModel = set.Walls.RandomPick(looks);
        }
        foreach (RoomWall wall in design.Walls)
            room.Equip(wall);
        foreach (RoomThing thing in design.Things)
            room.Furnish(thing);
        foreach (RoomArea area in design.PlacementAreas)
            room.Mark<EncounterPlacementArea>(area);
        room.Object.Child("Air", at: Vector3.UnitY).Add<ParticleView>().Style = set.Air;

        // From cells to metres around the room's middle: in a room of 3 by 2 cells of 5 m, the
        // middle of the first cell (0.5, 0.5) lands at x -5, z -2.5.
        Vector3 Place(Vector2 point) => ((point - cells.Center) * tileSize).Raised();
    });

    /// <summary>A custom room opens only at its own exits, any other everywhere.</summary>
    Wall AddWall(SceneObject edge, GridPoint tile, GridPoint direction, CustomRoom? custom)
    {
        // Cell and direction must both match, since a corner cell has two outer edges.
        CustomRoomExit? exit = custom?.Exits.FirstOrDefault(exit => exit.Position == tile && exit.Direction == direction);
        if (custom is not null && exit is null)
            return edge.Add<StaticWall>();
        RemovableWall wall = edge.Add<RemovableWall>();
        // These are placed at once and stay visible until the wall opens.
        wall.ObjectsToDeactivateOnWallRemoval.AddRange(exit?.EnableObjectsIfUnused.Select(Furnish) ?? []);
        return wall;
    }

    void Equip(RoomWall plan)
    {
        // Throws if no removable wall lies within a metre, so a plan for a custom room must name
        // one of its exits.
        RemovableWall wall = RemovableWallAt(new(plan.X, 0, plan.Z));
        wall.ObjectsToDeactivateOnWallRemoval.AddRange(plan.ObjectsToDeactivateOnWallRemoval.Select(Furnish));
        wall.ObjectsToActivateOnWallRemoval.AddRange(plan.ObjectsToActivateOnWallRemoval.Select(Furnish));
        // Hidden until Open shows them.
        wall.ObjectsToActivateOnWallRemoval.ForEach(thing => thing.IsActive = false);
        if (plan.BlockerOverride is not { } area)
            return;
        wall.BlockerOverride = Object.Child("Blocker", at: new(area.X, 0, area.Z));
        wall.BlockerOverride.Add<Body>(body => (body.IsSolid, body.Size) = (true, new(area.Width, BlockerHeight, area.Length)));
        wall.ObjectsToDeactivateOnWallRemoval.Add(wall.BlockerOverride);
    }

    SceneObject Furnish(RoomThing thing)
    {
        SceneObject placed = _set.Place(thing.Model, Object, new(thing.X, thing.Y, thing.Z), thing.Turn, thing.Scale);
        // Only models get the bookkeeping below; MakeWay cannot remove anything else.
        if (placed is not Model model)
            return placed;
        if (!thing.Stays)
            _furniture.Add(model);
        // Without a body it stops nobody, yet it is too tall to lie under a chest.
        if (model.Bodies.Count == 0 && model.Info.Height > FlatHeight && !Hangs(model))
        {
            _loose.Add(model);
            if (!thing.Stays)
                model.Add<RemovableDecoration>();
        }
        // The markers are children of the room, not of the model, so they remain when the model is
        // hidden. A footprint's Y is the room's z.
        foreach (Footprint body in model.Bodies.Select(body => body.Footprint))
            Mark<NonEncounterArea>(new(body.Centre.X, body.Centre.Y, body.Bounds.Size.X, body.Bounds.Size.Y));
        return model;
    }

    void Mark<TMarker>(RoomArea area) where TMarker : Component, new()
    {
        SceneObject marker = Object.Child(typeof(TMarker).Name, at: new(area.X, area.Height, area.Z));
        marker.Scale = new(area.Width, 1, area.Length);
        marker.Add<TMarker>();
    }
}
