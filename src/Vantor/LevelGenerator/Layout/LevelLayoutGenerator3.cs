using CorvaneCore.Logging;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Lays a mission graph out on the grid: a room for each node, and straight pieces of corridor for each connection.</summary>
public sealed partial class LevelLayoutGenerator3(LevelGraph graph, LevelLayoutSpec spec, int randomSeed)
{
    const int DebugColourSeed = 150;

    static readonly ILogger Logger = LogManager.GetLogger<LevelLayoutGenerator3>();

    readonly Random _random = new(randomSeed);

    /// <summary>Places the rooms anew until they can be joined. Empty when every try failed.</summary>
    /// <param name="forDebug">Leaves each try in the scene, as boxes in the plane of x and y; those that failed are inactive.</param>
    public IReadOnlyList<DungeonRoom> GenerateDungeonLayout(int maxIterations, bool forDebug = false)
    {
        for (int attempt = 0; attempt < maxIterations; attempt++)
        {
            SceneObject? root = forDebug ? Game.Current.Scenes.Current.Child("mainContainer") : null;
            if (TryLayOut($"Layout generation attempt #{attempt} failed", root) is { } rooms)
                return rooms;
            root?.IsActive = false;
        }
        return [];
    }

    /// <summary>The rooms in the order of their creation. A hard graph may still end with overlaps or crossings.</summary>
    /// <param name="root">Gets a box for each room.</param>
    public OrderedDictionary<LevelGraphNode, LayoutRoom> CreateRoomPlacements(SceneObject? root = null)
    {
        var processor = new LayoutRoomProcessor(graph, _random, spec, root);
        while (!processor.Ready)
            processor.Next();
        return processor.Result;
    }

    /// <summary>Joins rooms that have their places. Custom rooms come first, having the least choice.</summary>
    /// <param name="rooms">When a corridor finds no way: those that were made before it.</param>
    public static bool CreateDungeonRooms(
        OrderedDictionary<LevelGraphNode, LayoutRoom> placed, LevelGraph graph, LevelLayoutSpec spec, out List<DungeonRoom> rooms)
    {
        var list = new DungeonRoomList(placed, spec);
        rooms = list.Rooms;
        foreach (LevelGraphNode node in placed.Keys.OrderBy(node => placed[node].Template?.Custom is null))
        {
            list.Add(node);
            foreach (LevelGraphConnection way in graph.GetConnectionsWith(node))
            {
                if (!list.Has(way.OtherEnd(node)) || list.TryConnect(way))
                    continue;
                Logger.LogRetry($"Failed to connect rooms {way.From},{way.To}");
                return false;
            }
        }
        return true;
    }

    /// <summary>A flat box for each corridor. Those that hang together have one colour, in turn a blue and a green.</summary>
    public static void CreateCorridorsForDebug(SceneObject root, IEnumerable<DungeonRoom> rooms)
    {
        var shades = new Random(DebugColourSeed);
        Dictionary<DungeonRoom, Colour> colours = [];
        int newColours = 0;
        foreach (DungeonRoom corridor in rooms.Where(room => room.IsCorridor))
        {
            colours[corridor] = corridor.ParentRoom is { IsCorridor: true } parent ? colours[parent] : NewColour();
            SceneObject box = root.Child(corridor.Name, at: new(corridor.RoomDimensions.Center, 0));
            box.Scale = new(corridor.RoomDimensions.Size.ToVector(), 0);
            box.Add<BoxView>().Colour = colours[corridor];
        }

        Colour NewColour()
        {
            float shade = 0.5f + (0.5f * (float)shades.NextDouble());
            return Colour.FromShares(newColours++ % 2 == 0 ? new(0, 0, shade, shade) : new(0, shade, 0, shade));
        }
    }

    public static DungeonRoom? RectOverlapsWithExistingRoom(GridRect rect, IEnumerable<DungeonRoom> rooms) =>
        rooms.FirstOrDefault(room => room.RoomDimensions.OverlapsWith(rect));

    public static bool RectOverlapsWithAny(GridRect rect, IEnumerable<GridRect> others) => others.Any(rect.OverlapsWith);

    public static bool AnyRectOverlapsWithOverlappingRect(GridPoint tile, IEnumerable<GridRect> blockedAreas) =>
        blockedAreas.Any(area => area.Contains(tile));

    /// <summary>Up, down, left and right.</summary>
    public static GridPoint[] GetAdjacentTiles(GridPoint tile) => [.. GridPoint.Directions.Select(way => tile + way)];

    /// <summary>Those that aren't blocked.</summary>
    public static List<CorridorTile> GetFreeTilesSurrounding(GridPoint tile, IReadOnlyList<GridRect> blockedAreas) =>
        [.. GetAdjacentTiles(tile).Where(next => !AnyRectOverlapsWithOverlappingRect(next, blockedAreas)).Select(next => new CorridorTile(next, Weight: 1))];

    List<DungeonRoom>? TryLayOut(string failure, SceneObject? debugRoot)
    {
        OrderedDictionary<LevelGraphNode, LayoutRoom> placed = CreateRoomPlacements(debugRoot);
        if (placed.Values.Pairs().Any(pair => pair.First.Rect.OverlapsWith(pair.Second.Rect)))
            return Fail("Overlapping rooms found!");
        if (!CheckForIntersections(graph, placed, out LevelGraphConnection? a, out LevelGraphConnection? b))
            return Fail($"{failure}: Paths intersect: {a.From} - {a.To} vs {b.From} - {b.To}!");
        try
        {
            bool areJoined = CreateDungeonRooms(placed, graph, spec, out List<DungeonRoom> rooms);
            if (areJoined && ReportOverlaps(rooms, failure))
                return null;
            if (debugRoot is not null)
                CreateCorridorsForDebug(debugRoot, rooms);
            return areJoined ? rooms : Fail($"{failure} ");
        }
        catch (Exception error)
        {
            Logger.LogError($"{failure} with exception: {error}");
            return null;
        }
    }

    static bool ReportOverlaps(List<DungeonRoom> rooms, string failure)
    {
        var overlaps = rooms.Pairs().Where(pair => pair.First.RoomDimensions.OverlapsWith(pair.Second.RoomDimensions)).ToList();
        foreach ((DungeonRoom first, DungeonRoom second) in overlaps.DistinctBy(pair => pair.First))
            Logger.LogRetry($"{failure}: Rooms overlap: {first.Name} vs {second.Name}!");
        return overlaps.Count > 0;
    }

    static List<DungeonRoom>? Fail(string message)
    {
        Logger.LogRetry(message);
        return null;
    }
}
