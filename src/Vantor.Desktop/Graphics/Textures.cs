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

    public static Texture2D Smooth(uint id, PixelSize size, PixelFormat format)
    {
        var texture = new Texture2D { Id = id, Width = size.Width, Height = size.Height, Mipmaps = 1, Format = format };
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }
}
