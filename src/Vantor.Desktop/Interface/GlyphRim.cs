namespace Vantor.Desktop.Interface;

/// <summary>Makes a letter fatter all round, and a little more so below, which gives its outline.</summary>
/// <remarks>The letter is printed at every place within the rim. For a title on a dense display these are thousands, hence the vectors.</remarks>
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
        byte[] letter = Widened(glyph, grown.Width), coverage = new byte[(grown.Width * (grown.Height + 1)) + Vector<byte>.Count];
        for (int down = -reach; down <= reach; down++)
        {
            for (int right = -reach; right <= reach; right++)
            {
                float strength = rim + 1 - new Vector2(right, down - Math.Clamp(down, 0, rim * Foot)).Length();
                if (strength > 0)
                    Print(letter, coverage.AsSpan(((margin + down) * grown.Width) + margin + right), (ushort)(256 * MathF.Min(1, strength)));
            }
        }
        for (int i = 0; i < grown.Pixels.Length; i++)
            grown.Pixels[i] = coverage[i / 4];
        return grown;
    }

    /// <summary>In rows as long as those of the result, and in whole vectors: then one offset moves all of the letter.</summary>
    static byte[] Widened(Glyph glyph, int width)
    {
        byte[] rows = new byte[((width * glyph.Height / Vector<byte>.Count) + 1) * Vector<byte>.Count];
        for (int y = 0; y < glyph.Height; y++)
            glyph.Coverage.AsSpan(y * glyph.Width, glyph.Width).CopyTo(rows.AsSpan(y * width));
        return rows;
    }

    /// <summary>The strength counts in 256ths.</summary>
    static void Print(byte[] letter, Span<byte> onto, ushort strength)
    {
        for (int i = 0; i < letter.Length; i += Vector<byte>.Count)
        {
            Vector.Widen(new Vector<byte>(letter, i), out Vector<ushort> low, out Vector<ushort> high);
            Vector<byte> printed = Vector.Narrow((low * strength) >>> 8, (high * strength) >>> 8);
            Vector.Max(printed, new Vector<byte>(onto[i..])).CopyTo(onto[i..]);
        }
    }
}
