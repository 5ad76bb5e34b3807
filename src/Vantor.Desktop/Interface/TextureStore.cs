using System.Buffers;
using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Interface;

/// <summary>Keeps images and bitmaps on the graphics card, with premultiplied alpha, for as long as they are shown.</summary>
sealed class TextureStore(Assets assets) : IDisposable
{
    // In frames. A bitmap that isn't shown has mostly been replaced, while a file will be wanted again when its screen opens.
    const int BitmapPatience = 120, FilePatience = 18_000, SweepInterval = 60;

    readonly Dictionary<object, Kept> _kept = [];
    long _frame;

    /// <summary>An image file at a size of its own, inside a transparent rim of one pixel.</summary>
    public unsafe Bitmap Resized(string file, int side)
    {
        Image image = Decode(file);
        Raylib.ImageResize(ref image, side, side);
        Raylib.ImageResizeCanvas(ref image, side + 2, side + 2, 1, 1, Color.Blank);
        var bitmap = new Bitmap(image.Width, image.Height);
        Textures.Premultiply(new(image.Data, bitmap.Pixels.Length), bitmap.Pixels);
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
            _kept[bitmap] = kept = new(Textures.From(bitmap));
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
        byte[] scratch = ArrayPool<byte>.Shared.Rent(bitmap.Pixels.Length);
        Textures.Premultiply(bitmap.Pixels, scratch);
        Raylib.UpdateTexture(texture, scratch);
        ArrayPool<byte>.Shared.Return(scratch);
    }

    /// <summary>A file that is no picture is reported, and shows as nothing.</summary>
    Image Decode(string file)
    {
        Image image = Raylib.LoadImage(assets.Locate(file));
        if (!Raylib.IsImageValid(image))
        {
            Log.Error($"The picture 'content/{file}' is damaged.");
            return Raylib.GenImageColor(1, 1, Color.Blank);
        }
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
