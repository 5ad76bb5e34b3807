namespace Vantor.LevelGenerator.Geometry;

/// <summary>Random points in rectangles of the grid.</summary>
public static class AreaSampling
{
    /// <summary>In cells: even the last resort keeps this far from the walls.</summary>
    const float WallMargin = 0.4f;

    public static Vector2 RandomPoint(this Area area, Random random) =>
        area.Min + (area.Size * new Vector2((float)random.NextDouble(), (float)random.NextDouble()));

    /// <summary>A point that keeps its distance from the sides and from what is reserved. Both distances shrink until there is one.</summary>
    public static Vector2 GetRandomPointInsideBounds(Area bounds, IReadOnlyList<Area> reserved, Random random, float fromSides, float fromReserved)
    {
        float reservedStep = MathF.Max(0.1f * fromReserved, 0.02f);
        Vector2 marginStep = bounds.Size.Unit() * MathF.Max(0.05f * fromSides, 0.02f);
        for (var margin = new Vector2(fromSides); fromReserved > 0 && margin.Length() > 0.2f; margin -= marginStep, fromReserved -= reservedStep)
        {
            List<Area> free = [.. new[] { new Area(bounds.Min + margin, bounds.Max - margin) }.Where(HasSize)];
            foreach (Area taken in reserved)
                free = [.. free.SelectMany(part => Without(part, taken.Grow(fromReserved)))];
            if (free.Count > 0)
                return PickBySurface(free, random).RandomPoint(random);
        }
        return bounds.Grow(-WallMargin).RandomPoint(random);
    }

    /// <summary>What lies left of, right of, below and above a hole. The parts overlap at the corners.</summary>
    static IEnumerable<Area> Without(Area area, Area hole)
    {
        if (!area.Overlaps(hole))
            return [area];
        Area[] parts =
        [
            new(area.Min, area.Max with { X = hole.Min.X }),
            new(area.Min with { X = hole.Max.X }, area.Max),
            new(area.Min, area.Max with { Y = hole.Min.Y }),
            new(area.Min with { Y = hole.Max.Y }, area.Max),
        ];
        return parts.Where(HasSize);
    }

    static Area PickBySurface(List<Area> areas, Random random)
    {
        float rest = (float)random.NextDouble() * areas.Sum(Surface);
        return areas.FirstOrDefault(area => (rest -= Surface(area)) <= 0, areas[0]);

        static float Surface(Area area) => area.Size.X * area.Size.Y;
    }

    static bool HasSize(Area area) => area.Size is { X: > 0, Y: > 0 };
}
