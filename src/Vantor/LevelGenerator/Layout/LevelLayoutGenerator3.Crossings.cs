using System.Diagnostics.CodeAnalysis;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Lines between placed rooms. Ways must not cross: there are no bridges.</summary>
partial class LevelLayoutGenerator3
{
    /// <summary>True when nothing crosses; otherwise gives the first two connections whose straight lines do.</summary>
    public static bool CheckForIntersections(
        LevelGraph graph, IReadOnlyDictionary<LevelGraphNode, LayoutRoom> mapping,
        [NotNullWhen(false)] out LevelGraphConnection? a, [NotNullWhen(false)] out LevelGraphConnection? b)
    {
        List<(LevelGraphConnection Edge, Vector2 From, Vector2 To)> lines =
        [
            .. from edge in graph.Edges
               where mapping.ContainsKey(edge.From) && mapping.ContainsKey(edge.To)
               select (edge, mapping[edge.From].Position, mapping[edge.To].Position),
        ];
        foreach (var (first, second) in lines.Pairs())
        {
            (a, b) = (first.Edge, second.Edge);
            if (!a.Contains(b.From) && !a.Contains(b.To) && DoLineSegmentsIntersect(first.From, first.To, second.From, second.To))
                return false;
        }
        a = b = null;
        return true;
    }

    /// <summary>Lines that are parallel, or only touch with an end, don't count.</summary>
    public static bool DoLineSegmentsIntersect(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
    {
        float turn = Vector2.Cross(a2 - a1, b2 - b1);
        return turn != 0 && Vector2.Cross(b1 - a1, b2 - b1) / turn is > 0 and < 1 && Vector2.Cross(b1 - a1, a2 - a1) / turn is > 0 and < 1;
    }

    /// <summary>Where the ray from the middle of a rectangle towards a point leaves it.</summary>
    public static Vector2 LineIntersectionOnRect(Vector2 middle, Vector2 size, Vector2 towards)
    {
        Vector2 way = towards - middle, shares = size / 2 / Vector2.Abs(way);
        return way == Vector2.Zero ? middle : middle + (way * MathF.Min(shares.X, shares.Y));
    }
}
