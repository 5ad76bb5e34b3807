using static System.Buffers.Binary.BinaryPrimitives;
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
        Verify(file);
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

    public static Font Of(Assets assets, string path) => assets.Load(path, file => assets.Decode(file, bytes => new Font(bytes)));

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

    /// <summary>The font library trusts every offset in a file, and a damaged one would crash the process. Each table has a checksum.</summary>
    static void Verify(ReadOnlySpan<byte> file)
    {
        const int DirectoryStart = 12, EntrySize = 16;
        int tables = file.Length < DirectoryStart ? 0 : ReadUInt16BigEndian(file[4..]);
        if (tables == 0 || file.Length < DirectoryStart + (tables * EntrySize))
            throw new FormatException("It is no TrueType font.");
        for (int table = 0; table < tables; table++)
        {
            ReadOnlySpan<byte> entry = file[(DirectoryStart + (table * EntrySize))..];
            long start = ReadUInt32BigEndian(entry[8..]), end = start + ReadUInt32BigEndian(entry[12..]);
            bool holdsSumOfFile = entry.StartsWith("head"u8);   // which its own sum leaves out
            if (end > file.Length || (!holdsSumOfFile && SumOf(file[(int)start..(int)end]) != ReadUInt32BigEndian(entry[4..])))
                throw new FormatException("One of its tables is cut off or changed.");
        }
    }

    static uint SumOf(ReadOnlySpan<byte> table)
    {
        uint sum = 0;
        for (int i = 0; i < table.Length; i++)
            sum += (uint)table[i] << (24 - (i % 4 * 8));
        return sum;
    }
}
