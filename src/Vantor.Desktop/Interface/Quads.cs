using Raylib_cs;

namespace Vantor.Desktop.Interface;

/// <summary>Hands four-cornered patches to the graphics card. All that the interface draws is made of them, so it needs few batches.</summary>
static class Quads
{
    public static uint Plain => Rlgl.GetTextureIdDefault();

    /// <summary>A part of a texture, given in shares of its size, over a box of an element.</summary>
    public static void Draw(uint texture, Box source, Box box, Colour colour, in Placement at)
    {
        Vector4 ink = at.Ink(colour);
        Draw(texture, source, box, ink, ink, at);
        if (at.Glow > 0)
        {
            Vector4 light = (ink * at.Glow * 0.7f) with { W = 0 };   // without alpha it is only added to what is there
            Draw(texture, source, box, light, light, at);
        }
    }

    public static void Draw(uint texture, Box source, Box box, Vector4 upperInk, Vector4 lowerInk, in Placement at)
    {
        if (box.Size.X <= 0 || box.Size.Y <= 0)
            return;
        bool snaps = at.IsAtRest;
        Begin(texture);
        foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX])
        {
            Vector2 pixel = at.PixelOf(box.At(corner));
            Corner(snaps ? Snap(pixel) : pixel, source.At(corner), corner.Y == 0 ? upperInk : lowerInk);
        }
        Rlgl.End();
    }

    /// <summary>The nearest pixel corner. The small excess keeps two patches that meet on a half from rounding apart.</summary>
    public static Vector2 Snap(Vector2 pixel) => Vector2.Round(pixel + new Vector2(0.013f));

    public static void Begin(uint texture)
    {
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
    }

    public static void Corner(Vector2 pixel, Vector2 source, Vector4 ink)
    {
        ink = Vector4.Clamp(ink, Vector4.Zero, Vector4.One);
        Rlgl.Color4f(ink.X, ink.Y, ink.Z, ink.W);
        Rlgl.TexCoord2f(source.X, source.Y);
        Rlgl.Vertex2f(pixel.X, pixel.Y);
    }
}
