/*
 * Builds rooms out of single floor tiles and wall pieces, then puts decorations in them and around
 * the level. CreateRoom handles one room at a time and calls Decorate, which asks
 * FindDecorationSpot for each place. Between calls, _styles lets a room take over the look of its
 * parent corridor, and _walls remembers which edges have been dealt with, so results depend on the
 * order in which rooms are created. ScatterOutsideDecorations works on the whole level and needs
 * only the rooms' rectangles.
 */
using CorvaneCore.SystemExtensions;
using Vantor.Gameplay.Models;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Corridors and bare rooms, and what lies outside the walls.</summary>
partial class LevelGeometryGenerator2
{
    const int DecorationTries = 5;

    /// <summary>In metres: what must stay free between solid decorations on both sides.</summary>
    const float Passage = 2;

    /// <summary>In cells.</summary>
    const int OutsideReach = 4;

    /// <summary>
    /// A room that inherits stores the style under its own name too, so it passes down a row of
    /// corridors. The floor's turn is inherited with it, even if the next corridor runs the other
    /// way.
    /// </summary>
    readonly Dictionary<DungeonRoom, (GeometryTemplates Set, float FloorTurn)> _styles = [];

    /// <summary>A corridor, or a room without a template. It goes on in the style of the corridor before it, if that stands already.</summary>
    SceneObject CreateRoom(DungeonRoom room)
    {
        GridRect rect = room.RoomDimensions;
        SceneObject place = _rooms.Child(room.Name, _level.ToWorld(rect.Center));
        SceneObject walls = place.Child("Walls"), floors = place.Child("Floors");
        // A room without area keeps its empty object but gets no style, so a room behind it picks
        // its own.
        if (rect.ShortestDimension == 0)
            return place;
        (GeometryTemplates set, float floorTurn) = _styles[room] =
            room.ParentRoom is { IsCorridor: true } parent && _styles.TryGetValue(parent, out var inherited) ? inherited : PickStyle(rect);

        foreach (GridPoint cell in rect.Cells())
            floors.AddScenery(set.FloorTileTemplates.RandomPick(_random), turn: floorTurn).Position = _level.ToWorld(cell.Middle());
        // Edges with an exit stay open.
        foreach ((GridPoint tile, GridPoint direction) in rect.Outline().Where(edge => !room.HasExit(edge.Tile, edge.Direction)))
        {
            // Two neighbours share the middle of an edge. If walls are two-sided, the second room
            // skips it; otherwise each builds its own. Add stands first so that the edge is
            // recorded in either case.
            if (!_walls.Add(tile.EdgeMiddle(direction)) && _spec.WallsAreTwoSided)
                continue;
            // The direction points out of the room, so the wall is turned the opposite way, to
            // face inwards.
            SceneObject wall = walls.Child("Wall");
            (wall.Position, wall.Rotation) = (_level.ToWorld(tile.EdgeMiddle(direction)), Quaternion.LookAlong(-direction.ToVector().Raised()));
            wall.Add<StaticWall>().TallModel = set.WallTileTemplates.RandomPick(_random);
        }
        if (set.DecorationsFloor.Count > 0)
            Decorate(room, place, set);
        return place;
    }

    (GeometryTemplates, float) PickStyle(GridRect rect)
    {
        GeometryTemplates set = _spec.CorridorSets.RandomPick(_random);
        // For a set that asks for it, a corridor 6 wide and 1 high gets 90 degrees, one 1 wide and
        // 6 high gets 0.
        return (set, set.RotateFloorToMatchCorridorDirection && rect.Width > rect.Height ? 90 : 0);
    }

    void Decorate(DungeonRoom room, SceneObject parent, GeometryTemplates set)
    {
        GridRect rect = room.RoomDimensions;
        // How far the wall's front stands out into the room, in metres: a body at 0.1 that is 0.4
        // deep gives 0.3. The first wall model speaks for all, and one without bodies counts as 0.
        float thickness = ModelInfo.Of(set.WallTileTemplates[0]).Bodies.Select(body => body.Z + (body.Size.Y / 2)).FirstOrDefault();
        // With 0.3 per square, a room of 2 by 5 cells gets at most 3 and at least 1, as half of 3
        // is rounded down.
        int most = (int)MathF.Round(rect.Width * rect.Height * set.TargetDecorationsPerSquare);
        int count = _random.Next(most / 2, most + 1);
        float width = (rect.ShortestDimension * _spec.TileSize) - thickness;
        // In a corridor one cell of 4 m wide with walls of 0.3, 3.7 m are left. A model of 0.8
        // fits, leaving 2.1; one of 0.9 leaves 1.9 and is out.
        List<string> fitting = [.. set.DecorationsFloor.Where(model => width - (2 * SolidSize(model)) > Passage)];

        List<Vector2> taken = [];
        // A failed try uses up its turn, so a crowded room ends up with fewer than count.
        for (int i = 0; i < count && fitting.Count > 0; i++)
        {
            string model = fitting.RandomPick(_random);
            if (FindDecorationSpot(room, SolidSize(model), thickness, taken) is not { } spot)
            {
                Log.Info("Failed to place decoration");
                continue;
            }
            taken.Add(spot);
            // A quarter turn, then up to 22.5 degrees off to either side.
            _set.Place(model, parent, turn: (90 * _random.Next(0, 4)) + ((float)_random.NextDouble() * 45) - 22.5f).Position = _level.ToWorld(spot);
        }
    }

    /// <summary>What has no body lies anywhere. What has one stands at a wall, away from openings and from the next one.</summary>
    Vector2? FindDecorationSpot(DungeonRoom room, float size, float wallThickness, List<Vector2> taken)
    {
        GridRect rect = room.RoomDimensions;
        // From metres to cells: with 4 m tiles, a solid model in a passage one cell wide keeps a
        // whole cell from the others, anything else a quarter. Only the new model's size counts,
        // so a solid one keeps that distance from flat ones too.
        float spacing = (size > 0 && rect.ShortestDimension == 1 ? 4f : 1f) / _spec.TileSize;
        for (int attempt = 0; attempt < DecorationTries; attempt++)
        {
            // A solid model's centre is half its size in front of the wall: 0.3 + 0.4 m on 4 m
            // tiles is 0.175 cells from the edge.
            Vector2 spot = size > 0
                ? rect.GetRandomPointAlongRectangleEdge((wallThickness + (size / 2)) / _spec.TileSize, _random)
                : rect.ToArea().Grow(-((wallThickness / _spec.TileSize) + 0.2f)).RandomPoint(_random);
            bool isInTheWay = size > 0 && room.Exits.Any(exit => Vector2.Distance(exit.Middle, spot) < 0.5f);
            if (!isInTheWay && taken.TrueForAll(other => Vector2.Distance(other, spot) >= spacing))
                return spot;
        }
        return null;
    }

    /// <summary>How far across a model blocks, in metres; 0 if one can walk over it.</summary>
    static float SolidSize(string model) => ModelInfo.Of(model).Bodies.Select(body => MathF.Max(body.Size.X, body.Size.Y)).DefaultIfEmpty().Max();

    void ScatterOutsideDecorations()
    {
        if (_spec.OutsideDecorations.Count == 0)
            return;
        SceneObject parent = _level.Object.Child("OutsideDecorations");
        GridRect bounds = GridRect.Around([.. _level.Rooms.SelectMany(room => room.RoomDimensions.Cells())]);
        // The distance is to the nearest room. It is kept with the cell because it decides below
        // which items may stand there.
        List<(GridPoint Cell, float Distance)> candidates =
        [
            .. from cell in new GridRect(bounds.MinX - 2, bounds.MinY - 2, bounds.MaxX + 1, bounds.MaxY + 1).Cells()
               let distance = _level.Rooms.Min(room => room.RoomDimensions.DistanceTo(cell))
               where distance is > 0 and <= OutsideReach
               select (cell, distance),
        ];
        int count = (int)MathF.Round(_spec.OutsideDecorationsPerSquare * candidates.Count);
        foreach ((GridPoint cell, float distance) in candidates.RandomPick(count, _random))
        {
            // Where no item fits the distance, the picked cell stays empty and no other replaces
            // it.
            List<OutsideDecorationItem> items = [.. _spec.OutsideDecorations.Where(item => item.FitsAt(distance))];
            Vector3 place = _level.ToWorld(cell.Middle()) with { Y = _spec.GroundLevel };
            if (items.Count > 0)
                parent.AddBackdrop(items.RandomPick(_random).Template, place, turn: 90 * _random.Next(0, 4));
        }
    }
}
