using Raylib_cs;

namespace Vantor.Desktop.Graphics;

/// <summary>Makes textures that blend between their pixels and don't repeat.</summary>
static unsafe class Textures
{
    public static Texture2D From(ReadOnlySpan<byte> pixels, PixelSize size, PixelFormat format)
    {
        fixed (byte* data = pixels)
            return Smooth(Rlgl.LoadTexture(data, size.Width, size.Height, format, 1), size, format);
    }

    /// <summary>Takes the pixels as they are.</summary>
    public static Texture2D From(Bitmap bitmap) => From(bitmap.Pixels, new(bitmap.Width, bitmap.Height), PixelFormat.UncompressedR8G8B8A8);

    /// <summary>Multiplies each colour by its alpha, or the colours of transparent pixels would bleed into their neighbours.</summary>
    public static void Premultiply(ReadOnlySpan<byte> straight, Span<byte> result)
    {
        for (int i = 0; i < straight.Length; i++)
            result[i] = i % 4 == 3 ? straight[i] : (byte)(straight[i] * straight[i | 3] / 255);
    }

    public static Texture2D Smooth(uint id, PixelSize size, PixelFormat format)
    {
        var texture = new Texture2D { Id = id, Width = size.Width, Height = size.Height, Mipmaps = 1, Format = format };
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }
}
