using CorvaneCore.Logging;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Lays a mission graph out on the grid: a room for each node, and straight pieces of corridor for each connection.</summary>
public sealed partial class LevelLayoutGenerator3(LevelGraph graph, LevelLayoutSpec spec, int randomSeed)
{
    static readonly ILogger Logger = LogManager.GetLogger<LevelLayoutGenerator3>();

    readonly Random _random = new(randomSeed);

    /// <summary>Places the rooms anew until they can be joined. Empty when every try failed.</summary>
    public IReadOnlyList<DungeonRoom> GenerateDungeonLayout(int maxIterations)
    {
        for (int attempt = 0; attempt < maxIterations; attempt++)
        {
            if (TryLayOut($"Layout generation attempt #{attempt} failed") is { } rooms)
                return rooms;
        }
        return [];
    }

    /// <summary>The rooms in the order of their creation. A hard graph may still end with overlaps or crossings.</summary>
    public OrderedDictionary<LevelGraphNode, LayoutRoom> CreateRoomPlacements()
    {
        var processor = new LayoutRoomProcessor(graph, _random, spec);
        while (!processor.Ready)
            processor.Next();
        return processor.Result;
    }

    /// <summary>Joins rooms that have their places; null when one corridor finds no way. Custom rooms come first, having the least choice.</summary>
    public static List<DungeonRoom>? CreateDungeonRooms(OrderedDictionary<LevelGraphNode, LayoutRoom> placed, LevelGraph graph, LevelLayoutSpec spec)
    {
        var list = new DungeonRoomList(placed, spec);
        foreach (LevelGraphNode node in placed.Keys.OrderBy(node => placed[node].Template?.Custom is null))
        {
            list.Add(node);
            foreach (LevelGraphConnection way in graph.GetConnectionsWith(node))
            {
                if (list.Has(way.OtherEnd(node)) && !list.TryConnect(way))
                    return Fail($"Failed to connect rooms {way.From},{way.To}");
            }
        }
        return list.Rooms;
    }

    List<DungeonRoom>? TryLayOut(string failure)
    {
        OrderedDictionary<LevelGraphNode, LayoutRoom> placed = CreateRoomPlacements();
        if (placed.Values.Pairs().Any(pair => pair.First.Rect.OverlapsWith(pair.Second.Rect)))
            return Fail("Overlapping rooms found!");
        if (!CheckForIntersections(graph, placed, out LevelGraphConnection? a, out LevelGraphConnection? b))
            return Fail($"{failure}: Paths intersect: {a.From} - {a.To} vs {b.From} - {b.To}!");
        try
        {
            return CreateDungeonRooms(placed, graph, spec) is { } rooms ? RejectOverlaps(rooms, failure) : Fail($"{failure} ");
        }
        catch (Exception error)
        {
            Logger.LogError($"{failure} with exception: {error}");
            return null;
        }
    }

    static List<DungeonRoom>? RejectOverlaps(List<DungeonRoom> rooms, string failure)
    {
        var overlaps = rooms.Pairs().Where(pair => pair.First.RoomDimensions.OverlapsWith(pair.Second.RoomDimensions)).ToList();
        foreach ((DungeonRoom first, DungeonRoom second) in overlaps.DistinctBy(pair => pair.First))
            Logger.LogRetry($"{failure}: Rooms overlap: {first.Name} vs {second.Name}!");
        return overlaps.Count == 0 ? rooms : null;
    }

    static List<DungeonRoom>? Fail(string message)
    {
        Logger.LogRetry(message);
        return null;
    }
}
