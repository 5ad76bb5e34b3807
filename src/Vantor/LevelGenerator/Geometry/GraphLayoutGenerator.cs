/*
 * Generates a level from a graph in steps that depend on each other. LayOut searches for places,
 * Furnish turns each into a DungeonRoom, and Link joins the rooms at their doors; only then can
 * the grid be filled with room templates or bare sketches and the walls in the doorways be opened.
 * A room is known throughout by the index of its node in graph.AllNodes.
 */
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

    /// <summary>The level with its start room at the origin, in no scene yet. Throws if the rooms find no places.</summary>
    public static LevelGrid Generate(LevelGraph graph, LocationSpec location)
    {
        Random random = StaticRandom.Shared;
        BuildingSet set = BuildingSet.Named(location.GeometrySpec.BuildingSet);
        IReadOnlyList<TemplateRoom> templates = location.LayoutSpec.TemplateRooms;
        IReadOnlyList<PlacedRoom> layout = LayOut(graph, templates, random);
        List<DungeonRoom> rooms = [.. layout.Select(placed => Furnish(placed, graph.AllNodes[placed.Id], templates))];
        // Must come before the doors are gathered below, as those are read from the rooms' exits.
        Link(layout, rooms);
        var level = LevelGrid.Create("LevelRoot", rooms, location.GeometrySpec.TileSize);
        HashSet<(int, int)> markedDoors = [];
        foreach ((PlacedRoom placed, DungeonRoom room) in layout.Zip(rooms))
        {
            SceneObject place = level.Object.Child(placed.NameWith(room.Template?.Name), level.ToWorld(placed.Cells.Center));
            if (room.Template is { } template)
                place.Create(RoomTemplate.For(template, level.TileSize, random)).Object.LocalRotation = placed.Turn.Turn;
            else
                Sketch(placed, place);
        }

        // These points are taken before the level is shifted, and IsInDoor compares them with
        // where the walls stand now. So the walls have to be opened before level.Position changes.
        List<Vector3> doors = [.. rooms.SelectMany(room => room.Exits).Select(exit => level.ToWorld(exit.Middle))];
        // ToList ends the search before the first wall opens, so that opening can't disturb it.
        foreach (RemovableWall wall in level.Object.FindAll<RemovableWall>().Where(IsInDoor).ToList())
            wall.Open();
        // If the start room's centre is at (12, 0, 8), the level moves to (-12, 0, -8). Single
        // throws unless exactly one room belongs to the start node.
        level.Position = -level.ToWorld(rooms.Single(room => room.Node == graph.StartNode).RoomDimensions.Center);
        new Dressing(level, set, random).Finish();
        return level;

        bool IsInDoor(RemovableWall wall) => doors.Exists(door => Vector3.Distance(door, wall.Position) < 1);

        // A size for which no room is furnished yet gets a bare floor, with a mark at each door.
        void Sketch(PlacedRoom room, SceneObject place)
        {
            // Uses the first floor of the set, which must therefore have one.
            foreach (GridPoint cell in room.Cells.Cells())
                place.AddScenery(set.Floors[0]).Position = level.ToWorld(cell.Middle());
            // Add refuses a pair of rooms it already holds, so a door between two sketched rooms
            // is marked once.
            foreach (RoomDoor door in room.Doors.Where(door => markedDoors.Add(door.Rooms)))
            {
                Model marker = place.AddScenery(DoorMarker);
                (marker.Name, marker.Position) = (door.Name, level.ToWorld(room.MiddleOf(door)));
            }
        }
    }

    /// <summary>A room's id is the place of its node in the graph's list.</summary>
    static IReadOnlyList<PlacedRoom> LayOut(LevelGraph graph, IReadOnlyList<TemplateRoom> templates, Random random)
    {
        var ids = graph.AllNodes.Index().ToDictionary(node => node.Item, node => node.Index);
        // Each pair has the lower id first, whichever way the edge points: an edge from 5 to 2
        // becomes (2, 5).
        IEnumerable<(int, int)> connections = graph.Edges.OrderBy(edge => ids[edge.From])
            .Select(edge => (Math.Min(ids[edge.From], ids[edge.To]), Math.Max(ids[edge.From], ids[edge.To])));
        IEnumerable<RoomShape> shapes = templates.Select(template => new RoomShape(template.Width, template.Length));
        // Run gives null when it finds no layout. With no cancellation token, nothing outside can
        // stop a long search.
        return new DoorToDoorSearch([.. Enumerable.Range(0, ids.Count)], [.. connections], [.. shapes]).Run(random, CancellationToken.None)
            ?? throw new InvalidOperationException($"These {ids.Count} rooms can't be set door to door.");
    }

    static DungeonRoom Furnish(PlacedRoom placed, LevelGraphNode node, IReadOnlyList<TemplateRoom> templates)
    {
        List<TemplateRoom> fitting = [.. templates.Where(template => new RoomShape(template.Width, template.Length) == placed.Shape)];
        // An entry may name no RoomTemplate. The choice then stays null, and Generate sketches the
        // room.
        RoomChoice? choice = fitting.RandomPick(1).Single().RoomTemplate is { } name ? new(name) : null;
        return new(node.Name, placed.Cells) { Node = node, Template = choice, RoomOrientation = placed.Turn };
    }

    /// <summary>
    /// Indexes rooms by id, so the layout has to be in the order of the ids.
    /// </summary>
    static void Link(IReadOnlyList<PlacedRoom> layout, List<DungeonRoom> rooms)
    {
        foreach (PlacedRoom room in layout)
        {
            // Both rooms list their common door, each from its own side. Of rooms 2 and 5, only 2
            // links it. The tile is the one of this room whose outer edge has the door at its
            // middle; Single throws if the two points don't match exactly.
            foreach (RoomDoor door in room.Doors.Where(door => door.FromRoom < door.ToRoom))
            {
                (GridPoint tile, GridPoint direction) =
                    room.Cells.Outline().Single(edge => edge.Tile.EdgeMiddle(edge.Direction) == room.MiddleOf(door));
                rooms[door.FromRoom].Link(tile, direction, rooms[door.ToRoom]);
            }
        }
    }
}
