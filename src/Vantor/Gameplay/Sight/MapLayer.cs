/*
 * Holds a bitmap together with the area of the world that it covers, and converts between metres
 * and pixels. Fill paints a shape row by row, with Crossing giving each row's two ends, while At
 * reads a single pixel. Both go through Row, which turns south-based rows into the bitmap's
 * top-down order.
 */
using System.Runtime.InteropServices;

namespace Vantor.Gameplay.Sight;

/// <summary>A picture of a piece of the ground from above, north up.</summary>
public sealed class MapLayer
{
    readonly float _pixelsPerMetre;

    public MapLayer(Area area, float pixelsPerMetre, Colour colour)
    {
        _pixelsPerMetre = pixelsPerMetre;
        Bitmap = new((int)MathF.Ceiling(area.Size.X * pixelsPerMetre), (int)MathF.Ceiling(area.Size.Y * pixelsPerMetre));
        // Widened to whole pixels: 10.1 metres at 6 pixels each need 61 pixels, which cover about
        // 10.17 metres.
        Area = area with { Max = area.Min + (new Vector2(Bitmap.Width, Bitmap.Height) / pixelsPerMetre) };
        Pixels.Fill(colour);
    }

    public Area Area { get; }
    public Bitmap Bitmap { get; }

    /// <summary>
    /// A view of the bitmap's own bytes, not a copy, so writing here changes the picture.
    /// </summary>
    Span<Colour> Pixels => MemoryMarshal.Cast<byte, Colour>(Bitmap.Pixels.AsSpan());

    /// <summary>
    /// Nothing is clamped: the point must lie within Area.
    /// </summary>
    public Colour At(Vector3 point) => Row(CellOf(point.Flat()).Y)[CellOf(point.Flat()).X];

    /// <summary>Counted from the south.</summary>
    internal Span<Colour> Row(int y) => Pixels.Slice((Bitmap.Height - 1 - y) * Bitmap.Width, Bitmap.Width);

    /// <summary>Paints the pixels whose middles lie in a convex shape.</summary>
    internal void Fill(IReadOnlyList<Vector2> corners, Colour colour)
    {
        Span<Vector2> shape = stackalloc Vector2[corners.Count];
        (float bottom, float top) = (float.MaxValue, float.MinValue);
        for (int i = 0; i < shape.Length; i++)
        {
            // Half a pixel less puts pixel middles on whole numbers.
            shape[i] = ((corners[i] - Area.Min) * _pixelsPerMetre) - new Vector2(0.5f);
            (bottom, top) = (MathF.Min(bottom, shape[i].Y), MathF.Max(top, shape[i].Y));
        }
        for (int y = (int)MathF.Ceiling(bottom); y < top; y++)
        {
            (float west, float east) = Crossing(shape, y);
            // The east end is left out, so neighbours sharing an edge don't both paint it: 1.2 to
            // 4 fills pixels 2 and 3.
            Row(y)[(int)MathF.Ceiling(west)..(int)MathF.Ceiling(east)].Fill(colour);
        }
    }

    static (float West, float East) Crossing(ReadOnlySpan<Vector2> shape, float y)
    {
        (float west, float east) = (float.MaxValue, float.MinValue);
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 from = shape[i], to = shape[(i + 1) % shape.Length];
            // Skips edges that don't cross this row, level ones included, which also keeps the
            // division below from meeting zero.
            if (from.Y <= y == to.Y <= y)
                continue;
            float x = from.X + ((to.X - from.X) * (y - from.Y) / (to.Y - from.Y));
            (west, east) = (MathF.Min(west, x), MathF.Max(east, x));
        }
        return (west, east);
    }

    (int X, int Y) CellOf(Vector2 point) => ((int)((point.X - Area.Min.X) * _pixelsPerMetre), (int)((point.Y - Area.Min.Y) * _pixelsPerMetre));
}
