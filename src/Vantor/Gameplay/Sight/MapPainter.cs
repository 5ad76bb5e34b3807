using Vantor.GameData.Tuning;

namespace Vantor.Gameplay.Sight;

/// <summary>Paints the two layers of the map: the ground, and the fog that lies over it.</summary>
static class MapPainter
{
    const float PixelsPerMetre = 6;

    /// <summary>In cells of the fog. Sight ends at a wall, but the line that stands for the wall must show, too.</summary>
    const int Spread = 2, Softness = 1, Rim = Spread + Softness + 2;

    /// <summary>How far ground that can't be walked on sinks into the background.</summary>
    const float BlockedShade = 0.3f;

    public static MapLayer PaintGround(IEnumerable<Area> floors, NavigationMesh mesh, MapTweakable tuning)
    {
        // The floors may reach well beyond the mesh, where a house or a hedge stands on their edge.
        Area all = floors.Aggregate(mesh.Bounds, (known, floor) => new(Vector2.Min(known.Min, floor.Min), Vector2.Max(known.Max, floor.Max)));
        var layer = new MapLayer(all.Grow(1), PixelsPerMetre, tuning.BgColor);
        foreach ((Vector2 min, Vector2 max) in floors)
            layer.Fill([min, new(max.X, min.Y), max, new(min.X, max.Y)], tuning.NavMeshColor.Mix(tuning.BgColor, BlockedShade));
        foreach (IReadOnlyList<Vector2> walkable in mesh.Polygons)
            layer.Fill(walkable, tuning.NavMeshColor);
        return layer;
    }

    public static MapLayer PaintFog(Fog fog, Colour colour)
    {
        var layer = new MapLayer(fog.Area.Grow(Rim * fog.CellSize), 1 / fog.CellSize, colour with { Alpha = byte.MaxValue });
        int width = layer.Bitmap.Width;
        byte[] seen = new byte[width * layer.Bitmap.Height];
        for (int y = 0; y < fog.Height; y++)
        {
            for (int x = 0; x < fog.Width; x++)
                seen[((y + Rim) * width) + x + Rim] = fog.Pixels[2 * ((y * fog.Width) + x)];
        }
        foreach (int stride in (int[])[1, width])
            seen = Soften(Widen(seen, stride), stride);
        for (int cell = 0; cell < seen.Length; cell++)
        {
            if (seen[cell] > 0)
                layer.Row(cell / width)[cell % width] = colour with { Alpha = (byte)(byte.MaxValue - seen[cell]) };
        }
        return layer;
    }

    /// <param name="stride">1 along the rows, the width across them. The dark rim keeps one row from bleeding into the next.</param>
    static byte[] Widen(byte[] seen, int stride)
    {
        byte[] wider = new byte[seen.Length];
        for (int cell = Spread * stride; cell < seen.Length - (Spread * stride); cell++)
        {
            if (seen[cell] == 0)
                continue;   // as most of a level is

            for (int step = -Spread; step <= Spread; step++)
                wider[cell + (step * stride)] = Math.Max(wider[cell + (step * stride)], seen[cell]);
        }
        return wider;
    }

    static byte[] Soften(byte[] seen, int stride)
    {
        byte[] softer = new byte[seen.Length];
        for (int cell = stride; cell < seen.Length - stride; cell++)
            softer[cell] = (byte)((seen[cell - stride] + seen[cell] + seen[cell + stride]) / 3);
        return softer;
    }
}
