using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.Gameplay.Models;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using static Vantor.LevelGenerator.LevelLayoutSpec;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Builds a mission graph as bare rooms set door to door: no corridors, no encounters, and no seed. For trying out room templates.</summary>
public static class GraphLayoutGenerator
{
    const string DoorMarker = "rug";

    /// <summary>The level with its start room at the origin, in no scene yet.</summary>
    public static LevelGrid Generate(LevelGraph graph, LocationSpec location)
    {
        Random random = StaticRandom.Shared;
        BuildingSet set = BuildingSet.Named(location.GeometrySpec.BuildingSet);
        Dictionary<LevelGraphNode, DungeonRoom> rooms = LayOut(graph, location.LayoutSpec.TemplateRooms, random);
        var level = LevelGrid.Create("LevelRoot", [.. rooms.Values], location.GeometrySpec.TileSize);
        HashSet<Vector2> markedDoors = [];
        foreach ((int vertex, DungeonRoom room) in graph.AllNodes.Select(node => rooms[node]).Index())
        {
            GridRect rect = room.RoomDimensions;
            GridPoint size = room.RoomOrientation.RotateSize(rect.Size);
            string origin = room.Template?.Name ?? " procedural";
            string name = $"Room {vertex} ({size.X}x{size.Y}) @{rect.MinX},{rect.MinY} {room.RoomOrientation}: {origin}";
            SceneObject place = level.Object.Child(name, level.ToWorld(rect.Center));
            if (room.Template is { } template)
                place.Create(RoomTemplate.For(template, level.TileSize, random)).Object.LocalRotation = room.RoomOrientation.Turn;
            else
                Sketch(room, place);
        }

        List<Vector3> doors = [.. rooms.Values.SelectMany(room => room.Exits).Select(exit => level.ToWorld(exit.Middle))];
        foreach (RemovableWall wall in level.Object.FindAll<RemovableWall>().Where(IsInDoor).ToList())
            wall.Open();
        level.Position = -level.ToWorld(rooms[graph.StartNode].RoomDimensions.Center);
        new Dressing(level, set, random).Finish();
        return level;

        bool IsInDoor(RemovableWall wall) => doors.Exists(door => Vector3.Distance(door, wall.Position) < 1);

        // A size for which no room is furnished yet gets a bare floor, with a mark at each door.
        void Sketch(DungeonRoom room, SceneObject place)
        {
            foreach (GridPoint cell in room.RoomDimensions.Cells())
                place.AddScenery(set.Floors[0]).Position = level.ToWorld(cell.Middle());
            foreach (DungeonRoom.Exit exit in room.Exits.Where(exit => markedDoors.Add(exit.Middle)))
                place.AddScenery(DoorMarker).Position = level.ToWorld(exit.Middle);
        }
    }

    static Dictionary<LevelGraphNode, DungeonRoom> LayOut(LevelGraph graph, IReadOnlyList<TemplateRoom> templates, Random random)
    {
        ILookup<GridPoint, (TemplateRoom Template, GridRotation Turn)> shapes = templates
            .SelectMany(_ => Enum.GetValues<GridRotation>(), (template, turn) => (template, turn))
            .ToLookup(shape => shape.turn.RotateSize(new(shape.template.Width, shape.template.Length)));

        Dictionary<LevelGraphNode, DungeonRoom> rooms = [];
        foreach ((LevelGraphNode node, GridRect rect) in new DoorToDoorSearch(graph, [.. shapes.Select(shape => shape.Key)], random).Run())
        {
            (TemplateRoom template, GridRotation turn) = shapes[rect.Size].ToList().RandomPick(random);
            RoomChoice? choice = template.RoomTemplate is { } name ? new(name) : null;
            rooms[node] = new(node.Name, rect) { Node = node, Template = choice, RoomOrientation = turn };
        }
        foreach (LevelGraphConnection way in graph.Edges)
        {
            DungeonRoom from = rooms[way.From], to = rooms[way.To];
            (GridPoint tile, GridPoint direction) =
                from.RoomDimensions.Outline().Where(edge => to.RoomDimensions.Contains(edge.Tile + edge.Direction)).ToList().RandomPick(random);
            from.Link(tile, direction, to);
        }
        return rooms;
    }
}
