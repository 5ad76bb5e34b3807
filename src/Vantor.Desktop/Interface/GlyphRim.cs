using Engine;

namespace Vantor.Desktop.Interface;

/// <summary>Makes a letter fatter all round, and a little more so below, which gives its outline.</summary>
static class GlyphRim
{
    /// <summary>How much wider the rim is below the letter, as a share of its width.</summary>
    const float Foot = 0.7f;

    /// <summary>White premultiplied pixels, with <paramref name="margin"/> more on each side. A rim of 0 leaves the letter as it is.</summary>
    public static Bitmap Grow(Glyph glyph, float rim, out int margin)
    {
        int reach = (int)MathF.Ceiling(rim * (1 + Foot));
        margin = reach + 1;
        var grown = new Bitmap(glyph.Width + (2 * margin), glyph.Height + (2 * margin));
        for (int down = -reach; down <= reach; down++)
        {
            for (int right = -reach; right <= reach; right++)
            {
                float distance = new Vector2(right, down - Math.Clamp(down, 0, rim * Foot)).Length();
                if (distance < rim + 1)
                    Print(glyph, grown, margin + right, margin + down, MathF.Min(1, rim + 1 - distance));
            }
        }
        return grown;
    }

    static void Print(Glyph glyph, Bitmap onto, int left, int top, float strength)
    {
        Span<uint> pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(onto.Pixels.AsSpan());
        for (int y = 0; y < glyph.Height; y++)
        {
            for (int x = 0; x < glyph.Width; x++)
            {
                ref uint pixel = ref pixels[((top + y) * onto.Width) + left + x];
                pixel = Math.Max(pixel, 0x01010101 * (uint)(glyph.Coverage[(y * glyph.Width) + x] * strength));
            }
        }
    }
}
