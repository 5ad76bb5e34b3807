using StbImageSharp;

namespace Engine;

/// <summary>An image in memory: four bytes a pixel (red, green, blue, alpha), in rows from the top.</summary>
public sealed class Bitmap(int width, int height, byte[] pixels)
{
    /// <summary>A transparent one.</summary>
    public Bitmap(int width, int height) : this(width, height, new byte[4 * width * height]) { }

    public int Width => width;
    public int Height => height;
    public byte[] Pixels => pixels;

    /// <summary>Shows each pixel as a sharp square, however large. It must be set before the bitmap is first shown.</summary>
    public bool IsPixelated { get; set; }

    /// <summary>Grows with each change, so that a window knows when its copy is out of date.</summary>
    public int Version { get; private set; }

    public Colour this[int x, int y]
    {
        get => Pixel(x, y);
        set
        {
            Pixel(x, y) = value;
            MarkChanged();
        }
    }

    /// <summary>Decodes a PNG or JPEG file.</summary>
    public static Bitmap Read(byte[] file)
    {
        var decoded = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
        return new(decoded.Width, decoded.Height, decoded.Data);
    }

    /// <summary>To be called after writing into <see cref="Pixels"/>.</summary>
    public void MarkChanged() => Version++;

    ref Colour Pixel(int x, int y) => ref System.Runtime.InteropServices.MemoryMarshal.Cast<byte, Colour>(pixels.AsSpan())[(y * width) + x];
}
