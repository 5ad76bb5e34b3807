namespace Vantor.Gameplay.Sight;

/// <summary>Finds the border of floors that touch or overlap.</summary>
public static class FloorOutline
{
    /// <summary>Corners are rounded to this many steps in a metre, since the floors of a turned level miss each other by a hair.</summary>
    const float Grain = 16;

    /// <summary>The corners of each closed line, around the floor and around each hole in it. A line ends where it began.</summary>
    public static IReadOnlyList<Vector2[]> Trace(IEnumerable<Area> floors)
    {
        HashSet<(Vector2 From, Vector2 To)> border = Border([.. floors.Select(floor => new Area(Snap(floor.Min), Snap(floor.Max)))]);
        ILookup<Vector2, (Vector2 From, Vector2 To)> leaving = border.ToLookup(edge => edge.From);
        List<Vector2[]> lines = [];
        while (border.Count > 0)
        {
            List<Vector2> line = [border.First().From];
            do
                Extend(line, leaving[line[^1]].First(border.Remove).To);
            while (line[^1] != line[0]);
            lines.Add([.. line]);
        }
        return lines;
    }

    static Vector2 Snap(Vector2 corner) => Vector2.Round(corner * Grain) / Grain;

    /// <summary>Cuts the floors into tiles along all their edges and walks around each tile. What is walked both ways lies inside.</summary>
    static HashSet<(Vector2 From, Vector2 To)> Border(Area[] floors)
    {
        float[] xs = [.. floors.SelectMany(floor => new[] { floor.Min.X, floor.Max.X }).Distinct().Order()];
        float[] zs = [.. floors.SelectMany(floor => new[] { floor.Min.Y, floor.Max.Y }).Distinct().Order()];
        HashSet<(Vector2 From, Vector2 To)> edges = [];
        foreach ((int x, int z) in floors.SelectMany(TilesOf).Distinct())
        {
            Vector2[] corners = [new(xs[x], zs[z]), new(xs[x + 1], zs[z]), new(xs[x + 1], zs[z + 1]), new(xs[x], zs[z + 1]), new(xs[x], zs[z])];
            foreach ((Vector2 from, Vector2 to) in corners.Zip(corners.Skip(1)))
            {
                if (!edges.Remove((to, from)))
                    edges.Add((from, to));
            }
        }
        return edges;

        IEnumerable<(int, int)> TilesOf(Area floor) =>
            Between(xs, floor.Min.X, floor.Max.X).SelectMany(_ => Between(zs, floor.Min.Y, floor.Max.Y), (x, z) => (x, z));
    }

    static IEnumerable<int> Between(float[] cuts, float from, float to) =>
        Enumerable.Range(cuts.IndexOf(from), cuts.IndexOf(to) - cuts.IndexOf(from));

    static void Extend(List<Vector2> line, Vector2 next)
    {
        if (line is [.., var before, _] && (before.X == next.X || before.Y == next.Y))
            line[^1] = next;
        else
            line.Add(next);
    }
}
