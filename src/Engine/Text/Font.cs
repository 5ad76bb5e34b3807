using static StbTrueTypeSharp.StbTrueType;

namespace Engine;

/// <summary>A TrueType typeface. Its measures are those of text of size 1.</summary>
public sealed unsafe class Font
{
    readonly stbtt_fontinfo _face;
    readonly float _emsPerUnit;
    readonly Dictionary<int, float> _advanceByPair = [];

    public Font(byte[] file)
    {
        _face = CreateFont(file, 0) ?? throw new FormatException("The file is not a TrueType font.");
        _emsPerUnit = stbtt_ScaleForMappingEmToPixels(_face, 1);

        int above, below, capitalTop;
        stbtt_GetFontVMetrics(_face, &above, &below, null);
        stbtt_GetCodepointBox(_face, 'H', null, null, null, &capitalTop);
        (LineHeight, Capitals) = ((above - below) * _emsPerUnit, capitalTop * _emsPerUnit);
    }

    public float LineHeight { get; }

    /// <summary>The height of a capital letter.</summary>
    public float Capitals { get; }

    public static Font Of(Assets assets, string path) => assets.Load(path, file => new Font(assets.Bytes(file)));

    /// <summary>How far the pen moves after one letter of a text, kerning included.</summary>
    public float Advance(ReadOnlySpan<char> text, int index)
    {
        char letter = text[index], next = index + 1 < text.Length ? text[index + 1] : default;
        int pair = (letter << 16) | next;
        if (!_advanceByPair.TryGetValue(pair, out float advance))
        {
            int units;
            stbtt_GetCodepointHMetrics(_face, letter, &units, null);
            if (next != default)
                units += stbtt_GetCodepointKernAdvance(_face, letter, next);
            _advanceByPair[pair] = advance = units * _emsPerUnit;
        }
        return advance;
    }

    public float Measure(ReadOnlySpan<char> text)
    {
        float pen = 0;
        for (int index = 0; index < text.Length; index++)
            pen += Advance(text, index);
        return pen;
    }

    /// <summary>Draws a letter at a size in pixels, with the pen a fraction of a pixel to the right.</summary>
    public Glyph Render(char letter, float size, float penFraction = 0)
    {
        float scale = size * _emsPerUnit;
        int left, top, right, bottom;
        stbtt_GetCodepointBitmapBoxSubpixel(_face, letter, scale, scale, penFraction, 0, &left, &top, &right, &bottom);
        var glyph = new Glyph(right - left, bottom - top, new(left, top), new byte[(right - left) * (bottom - top)]);
        fixed (byte* pixels = glyph.Coverage)
            stbtt_MakeCodepointBitmapSubpixel(_face, pixels, glyph.Width, glyph.Height, glyph.Width, scale, scale, penFraction, 0, letter);
        return glyph;
    }
}
