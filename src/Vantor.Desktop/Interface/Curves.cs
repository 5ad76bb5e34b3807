/*
 * Builds sectors and lines from quads of premultiplied ink. Each shape is a set of bands: a middle
 * one in full ink, and edge ones that run to zero ink over one window pixel. A local Band walks
 * along the shape, and its Corner turns each step into a window position for Quads. Backface
 * culling must be off, because turns below 0 reverse the winding.
 */
using Raylib_cs;

namespace Vantor.Desktop.Interface;

/// <summary>Discs, rings and lines. Their edges fade out over one pixel, so they are smooth without multisampling.</summary>
static class Curves
{
    const int StepsPerTurn = 72;

    /// <summary>A sector of the ellipse in a box, from twelve o'clock; clockwise for turns above 0. With a thickness it is part of a ring.</summary>
    public static void Sector(uint texture, Box source, Box box, float turns, float? thickness, Colour colour, Placement at)
    {
        float radius = box.Size.X / 2;
        if (radius <= 0 || turns == 0 || colour.Alpha == 0)
            return;
        // Both are shares of the radius: at radius 50 and scale 2 a pixel is 0.01, and a thickness
        // of 10 gives a hole of 0.8.
        float pixel = 1 / (radius * at.Scale), hole = thickness is { } width ? MathF.Max(0, 1 - (width / radius)) : 0;
        Vector4 ink = at.Ink(colour);
        int steps = (int)MathF.Ceiling(MathF.Abs(turns) * StepsPerTurn);

        Quads.Begin(texture);
        if (hole > 0)
            Band(hole - pixel, hole, Vector4.Zero, ink);
        Band(hole, 1 - pixel, ink, ink);
        Band(1 - pixel, 1, ink, Vector4.Zero);
        Rlgl.End();

        void Band(float inner, float outer, Vector4 innerInk, Vector4 outerInk)
        {
            for (int step = 0; step < steps; step++)
            {
                Corner(step, inner, innerInk);
                Corner(step + 1, inner, innerInk);
                Corner(step + 1, outer, outerInk);
                Corner(step, outer, outerInk);
            }
        }

        void Corner(int step, float reach, Vector4 cornerInk)
        {
            (float sine, float cosine) = MathF.SinCos(MathF.Tau * turns * step / steps);
            // Image and box are read at the same share, so the image is cut to the shape, not bent
            // around it.
            Vector2 share = (Vector2.One + (new Vector2(sine, -cosine) * reach)) / 2;
            Quads.Corner(at.PixelOf(box.At(share)), source.At(share), cornerInk);
        }
    }

    public static void Line(Stroke stroke, Placement at)
    {
        IReadOnlyList<Vector2> points = stroke.Points;
        // The fade straddles the true edge: at thickness 3 and scale 1, half is 1 and the ink
        // fades between 1 and 2.
        float pixel = 1 / at.Scale, half = MathF.Max(0, stroke.Thickness - pixel) / 2;
        Vector4 ink = at.Ink(stroke.Colour);

        Quads.Begin(Quads.Plain);
        Band(-half - pixel, -half, Vector4.Zero, ink);
        Band(-half, half, ink, ink);
        Band(half, half + pixel, ink, Vector4.Zero);
        Rlgl.End();

        void Band(float left, float right, Vector4 leftInk, Vector4 rightInk)
        {
            for (int end = 1; end < points.Count; end++)
            {
                Corner(end - 1, left, leftInk);
                Corner(end, left, leftInk);
                Corner(end, right, rightInk);
                Corner(end - 1, right, rightInk);
            }
        }

        void Corner(int index, float aside, Vector4 cornerInk) =>
            Quads.Corner(at.PixelOf(points[index] + (Mitre(points, index) * aside)), Vector2.Zero, cornerInk);
    }

    /// <summary>The way across a line at one of its points; longer in a bend, so that the line keeps its width.</summary>
    static Vector2 Mitre(IReadOnlyList<Vector2> points, int index)
    {
        bool isClosed = points[0] == points[^1];
        // In a closed line the first and last points are the same, so the neighbour is one further
        // along. An open end is its own neighbour, which gives a zero direction.
        Vector2 before = index > 0 ? points[index - 1] : points[isClosed ? ^2 : 0];
        Vector2 after = index < points.Count - 1 ? points[index + 1] : points[isClosed ? 1 : ^1];
        Vector2 arriving = Direction(points[index] - before), leaving = Direction(after - points[index]);
        Vector2 along = Direction(arriving + leaving);
        // A right-angled bend gives 0.71, so the way across is 1.41 long. The floor of 0.5 stops
        // sharp bends at twice the width.
        float narrowing = MathF.Max(0.5f, MathF.Max(Vector2.Dot(along, arriving), Vector2.Dot(along, leaving)));
        return new Vector2(-along.Y, along.X) / narrowing;
    }

    static Vector2 Direction(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
}
