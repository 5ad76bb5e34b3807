namespace Vantor.LevelGenerator.Layout;

/// <summary>Finds ways between placed rooms that cross: there are no bridges.</summary>
public static class Crossings
{
    /// <summary>The first two connections whose straight lines cross; null when the rooms lie well.</summary>
    public static (LevelGraphConnection, LevelGraphConnection)? Find(LevelGraph graph, IReadOnlyDictionary<LevelGraphNode, LayoutRoom> rooms)
    {
        List<(LevelGraphConnection Edge, Vector2 From, Vector2 To)> lines =
        [
            .. from edge in graph.Edges
               where rooms.ContainsKey(edge.From) && rooms.ContainsKey(edge.To)
               select (edge, rooms[edge.From].Position, rooms[edge.To].Position),
        ];
        foreach (var (a, b) in lines.Pairs())
        {
            bool shareRoom = a.Edge.Contains(b.Edge.From) || a.Edge.Contains(b.Edge.To);
            if (!shareRoom && DoLineSegmentsIntersect(a.From, a.To, b.From, b.To))
                return (a.Edge, b.Edge);
        }
        return null;
    }

    /// <summary>Lines that are parallel, or only touch with an end, don't count.</summary>
    public static bool DoLineSegmentsIntersect(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
    {
        float turn = Vector2.Cross(a2 - a1, b2 - b1);
        return turn != 0 && Vector2.Cross(b1 - a1, b2 - b1) / turn is > 0 and < 1 && Vector2.Cross(b1 - a1, a2 - a1) / turn is > 0 and < 1;
    }
}
