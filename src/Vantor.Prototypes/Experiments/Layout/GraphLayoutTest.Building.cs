/*
 * Turns a finished layout into scene objects. BuildRoom makes each room from a random hand-made
 * one of its size, or else from plain planes, and RemoveWalls then takes out doubled walls and
 * those in doorways. Both work while the root still lies at the origin, where world positions
 * equal grid positions, so the root may be shifted and scaled only after them.
 */
using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using Vantor.Prototypes.Experiments.Navigation;

namespace Vantor.Prototypes.Experiments.Layout;

// The level is built in cells, with the grid's y along -z, and scaled to metres last.
partial class GraphLayoutTest
{
    const float UnitsPerCell = 3, PlaneSide = 10;

    /// <summary>Builds the level in this scene, with the middle of room 0 at the origin, and returns its root.</summary>
    public SceneObject ProceduralLayout(IReadOnlyList<PlacedRoom> layout)
    {
        var root = new SceneObject { Name = "Rooms" };
        // Shared by the rooms, so a pair of rooms gets one marker, from the first plain room that
        // lists the door.
        HashSet<(int, int)> markedDoors = [];
        var objects = layout.ToDictionary(room => room.Id, room => BuildRoom(root, room, markedDoors));
        RemoveWalls(root, layout);
        // The matrix includes the room's turn. Room 0 must occur exactly once, or Single throws.
        root.Position -= Vector3.Transform(MiddleOf(layout.Single(room => room.Id == 0).Shape), objects[0].WorldMatrix);

        var levelRoot = new SceneObject { Name = "LevelRoot", Scale = new(UnitsPerCell), Children = { root } };
        Object.Scene.Children.Add(levelRoot);
        return levelRoot;
    }

    static Vector3 InScene(Vector2 point) => new(point.X, 0, -point.Y);

    /// <summary>
    /// For 3 by 5 cells this gives (1.5, 0, -2.5), measured from the room's own corner.
    /// </summary>
    static Vector3 MiddleOf(RoomShape shape) => InScene(shape.Size.ToVector() / 2);

    /// <summary>Walls stand on the middles of cells' edges, so half cells tell them apart.</summary>
    static Vector2 KeyOf(Vector3 place) => Vector2.Round(place.Flat() * 2, MidpointRounding.ToEven);

    static SceneObject AddPlane(SceneObject room, string name, Colour colour, Vector3 scale)
    {
        SceneObject plane = room.Child(name), surface = plane.Child("Surface");
        (plane.Scale, surface.Scale) = (scale, new(PlaneSide, 0, PlaneSide));
        surface.Add<BoxView>().Colour = colour;
        NavigationSurface.AddFloor(surface, width: 1);
        return plane;
    }

    SceneObject BuildRoom(SceneObject root, PlacedRoom room, HashSet<(int, int)> markedDoors)
    {
        (int width, int height) = room.Shape;
        // A size without a hand-made room, such as 5 by 5, leaves null and gets a plain floor.
        Template? template = _roomSpecs.FindAll(spec => (spec.Width, spec.Height) == (width, height)).RandomPick(1).FirstOrDefault()?.Template;
        SceneObject place = root.Child(room.NameWith(template?.Name), InScene(room.Position.ToVector()));
        place.LocalRotation = Quaternion.TurnByDegrees(-90 * (int)room.Turn);
        if (template is not null)
        {
            // Hand-made rooms have three units to a cell, and the root's scale will bring those
            // back.
            place.Create(template, MiddleOf(room.Shape)).Scale = new(1 / UnitsPerCell);
            return place;
        }

        // A plain floor ends a little before its edge, and only the door markers bridge the gap.
        Vector3 floorSize = new(width - (1 / UnitsPerCell), 1, height - (1 / UnitsPerCell));
        // Three cells shrink to 2.67, which the root's scale turns into 8 metres instead of 9.
        AddPlane(place, "Floor", FloorColour, floorSize / PlaneSide).LocalPosition = MiddleOf(room.Shape);
        foreach (RoomDoor door in room.Doors.Where(door => markedDoors.Add(door.Rooms)))
        {
            Vector2 size = Vector2.One + Vector2.Abs((door.To - door.From).ToVector());
            // With To one cell along x from From, size is (2, 1) and the marker ends up 2 by 1
            // metres, its long side across the gap.
            SceneObject marker = AddPlane(place, door.Name, DoorColour, new Vector3(size.X, 1, size.Y) / (PlaneSide * UnitsPerCell));
            (marker.Position, marker.Rotation) = (InScene(room.MiddleOf(door)), Quaternion.Identity);
        }
        return place;
    }

    void RemoveWalls(SceneObject root, IReadOnlyList<PlacedRoom> layout)
    {
        Dictionary<Vector2, RemovableWall> walls = [];
        // The first wall at each place is kept in the dictionary; a later one with the same key is
        // a duplicate.
        List<RemovableWall> doomed = [.. root.FindAll<RemovableWall>().Where(wall => !walls.TryAdd(KeyOf(wall.Position), wall))];
        int duplicates = doomed.Count;
        foreach (Vector2 door in layout.SelectMany(room => room.Doors.Select(room.MiddleOf)))
        {
            if (walls.TryGetValue(KeyOf(InScene(door)), out RemovableWall? wall))
                doomed.Add(wall);
        }
        // A door listed by both its rooms finds the same wall twice, so Distinct keeps it from
        // being destroyed again.
        foreach (RemovableWall wall in doomed.Distinct())
            wall.Object.DestroyNow();
        _logger.LogTrace($"Walls removed: {doomed.Count} (duplicates: {duplicates} doors:{doomed.Count - duplicates})");
    }
}
