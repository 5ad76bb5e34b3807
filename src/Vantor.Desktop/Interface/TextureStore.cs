using Engine;
using Raylib_cs;

namespace Vantor.Desktop.Interface;

/// <summary>Keeps images and bitmaps on the graphics card, with premultiplied alpha, for as long as they are shown.</summary>
sealed class TextureStore(Assets assets) : IDisposable
{
    // In frames. A bitmap that isn't shown has mostly been replaced, while a file will be wanted again when its screen opens.
    const int BitmapPatience = 120, FilePatience = 18_000, SweepInterval = 60;

    readonly Dictionary<object, Kept> _kept = [];
    long _frame;

    public static unsafe Texture2D Upload(Bitmap bitmap)
    {
        Texture2D texture;
        fixed (byte* pixels = bitmap.Pixels)
        {
            texture = Raylib.LoadTextureFromImage(
                new Image { Data = pixels, Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
        }
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }

    /// <summary>An image file at a size of its own, inside a transparent rim of one pixel.</summary>
    public unsafe Bitmap Resized(string file, int side)
    {
        Image image = Decode(file);
        Raylib.ImageResize(ref image, side, side);
        Raylib.ImageResizeCanvas(ref image, side + 2, side + 2, 1, 1, Color.Blank);
        var bitmap = new Bitmap(image.Width, image.Height);
        Premultiply(new(image.Data, bitmap.Pixels.Length), bitmap.Pixels);
        Raylib.UnloadImage(image);
        return bitmap;
    }

    public Texture2D Of(string file)
    {
        if (!_kept.TryGetValue(file, out Kept? kept))
            _kept[file] = kept = new(Load(file));
        kept.Expires = _frame + FilePatience;
        return kept.Texture;
    }

    public Texture2D Of(Bitmap bitmap)
    {
        if (!_kept.TryGetValue(bitmap, out Kept? kept))
            _kept[bitmap] = kept = new(Upload(bitmap));
        if (kept.Version != bitmap.Version)
            Refresh(kept.Texture, bitmap);
        (kept.Version, kept.Expires) = (bitmap.Version, _frame + BitmapPatience);
        return kept.Texture;
    }

    public void EndFrame()
    {
        if (++_frame % SweepInterval == 0)
            FreeExpired(_frame);
    }

    public void Dispose() => FreeExpired(long.MaxValue);

    static void Refresh(Texture2D texture, Bitmap bitmap)
    {
        byte[] scratch = System.Buffers.ArrayPool<byte>.Shared.Rent(bitmap.Pixels.Length);
        Premultiply(bitmap.Pixels, scratch);
        Raylib.UpdateTexture(texture, scratch);
        System.Buffers.ArrayPool<byte>.Shared.Return(scratch);
    }

    static void Premultiply(ReadOnlySpan<byte> straight, Span<byte> result)
    {
        for (int i = 0; i < straight.Length; i++)
            result[i] = i % 4 == 3 ? straight[i] : (byte)(straight[i] * straight[i | 3] / 255);
    }

    Image Decode(string file)
    {
        Image image = Raylib.LoadImageFromMemory(Path.GetExtension(file), assets.Bytes(file));
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        return image;
    }

    Texture2D Load(string file)
    {
        Image image = Decode(file);
        Raylib.ImageAlphaPremultiply(ref image);
        Texture2D texture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }

    void FreeExpired(long now)
    {
        foreach ((object origin, Kept kept) in _kept)
        {
            if (kept.Expires < now && _kept.Remove(origin))
                Raylib.UnloadTexture(kept.Texture);
        }
    }

    sealed record Kept(Texture2D Texture)
    {
        public long Expires { get; set; }
        public int? Version { get; set; }
    }
}
