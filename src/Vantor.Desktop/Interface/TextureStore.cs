using System.Buffers;
using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Interface;

/// <summary>Keeps images and bitmaps on the graphics card, with premultiplied alpha, for as long as they are shown.</summary>
sealed class TextureStore(Assets assets) : IDisposable
{
    // In seconds. A bitmap that isn't shown has mostly been replaced, while a file will be wanted again when its screen opens.
    // A large one takes megabytes, and gets less time.
    const double BitmapPatience = 4, FilePatience = 60, LargePatience = 5, SweepInterval = 1, FadeSeconds = 0.1;

    /// <summary>In bytes.</summary>
    const int LargeFile = 150_000;

    /// <summary>In pixels.</summary>
    const int LargePicture = 1 << 18;

    readonly Dictionary<object, Kept> _kept = [];
    readonly Dictionary<string, bool> _isLarge = [];
    readonly Dictionary<string, Task<Image>> _coming = [];
    double _now, _nextSweep;

    /// <summary>Whether illustrations may be decoded on another thread and come some frames late, rather than hold up this one.</summary>
    public bool MayLag { get; set; }

    public static bool IsIcon(string file) => file.StartsWith("icons/", StringComparison.Ordinal);

    /// <summary>Begins to decode the panels. Screens are made of them, so they must not come late, and they stay.</summary>
    public void OrderPanels()
    {
        foreach (string file in assets.List(PanelCut.Folder, "*.png"))
            Order(file);
    }

    /// <summary>The opacity that a file can be shown with: 0 while it is on its way, and then it fades in.</summary>
    public float PresenceOf(string file)
    {
        if (_kept.TryGetValue(file, out Kept? kept))
            return (float)Math.Min(1, (_now - kept.Arrived) / FadeSeconds);
        if (!MayLag || IsPanel(file) || IsIcon(file))
            return 1;
        if (!_coming.ContainsKey(file))
            Order(file);
        return 0;
    }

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
            _kept[file] = kept = new(Upload(Prepare(file)));
        kept.Expires = ExpiryOf(file);
        return kept.Texture;
    }

    public Texture2D Of(Bitmap bitmap)
    {
        if (!_kept.TryGetValue(bitmap, out Kept? kept))
        {
            _kept[bitmap] = kept = new(Textures.From(bitmap));
            if (bitmap.IsPixelated)
                Raylib.SetTextureFilter(kept.Texture, TextureFilter.Point);
        }
        if (kept.Version != bitmap.Version)
            Refresh(kept.Texture, bitmap);
        (kept.Version, kept.Expires) = (bitmap.Version, _now + BitmapPatience);
        return kept.Texture;
    }

    /// <param name="now">In seconds of the game's unscaled time.</param>
    public void EndFrame(double now)
    {
        _now = now;
        foreach ((string file, Task<Image> image) in _coming)
        {
            if (image.IsCompleted && _coming.Remove(file))
                Receive(file, image.Result);
        }
        if (now < _nextSweep)
            return;
        FreeExpired(now);
        _nextSweep = now + SweepInterval;
    }

    /// <summary>Frees all but the panels, so that the pictures of a scene that was left don't add to those of the next.</summary>
    public void Forget() => FreeExpired(_now + FilePatience + 1);

    public void Dispose()
    {
        foreach (Task<Image> image in _coming.Values)
            Raylib.UnloadImage(image.Result);
        FreeExpired(double.PositiveInfinity);
    }

    static bool IsPanel(string file) => file.StartsWith(PanelCut.Folder, StringComparison.Ordinal);

    static unsafe Texture2D Upload(Image image)
    {
        // Small ones cost next to nothing, and software rendering draws them faster when Raylib has loaded them.
        Texture2D texture = image.Width * image.Height < LargePicture
            ? Raylib.LoadTextureFromImage(image)
            : new()
            {
                Id = OpenGL.LoadTexture((byte*)image.Data, new(image.Width, image.Height), image.Mipmaps),
                Width = image.Width,
                Height = image.Height,
                Mipmaps = image.Mipmaps,
                Format = image.Format,
            };
        Raylib.UnloadImage(image);
        Raylib.SetTextureFilter(texture, texture.Mipmaps > 1 ? TextureFilter.Trilinear : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }

    static void Refresh(Texture2D texture, Bitmap bitmap)
    {
        byte[] scratch = ArrayPool<byte>.Shared.Rent(bitmap.Pixels.Length);
        Textures.Premultiply(bitmap.Pixels, scratch);
        Raylib.UpdateTexture(texture, scratch);
        ArrayPool<byte>.Shared.Return(scratch);
    }

    /// <summary>Raylib would go by way of four floats for each pixel, which takes 45 MB for a map.</summary>
    static unsafe void AddAlpha(ref Image image)
    {
        int count = image.Width * image.Height;
        byte* plain = (byte*)image.Data;
        var pixels = (Colour*)Raylib.MemAlloc((uint)(count * sizeof(Colour)));
        for (int i = 0; i < count; i++)
            pixels[i] = new(plain[3 * i], plain[(3 * i) + 1], plain[(3 * i) + 2]);
        Raylib.MemFree(plain);
        image.Data = pixels;
        image.Format = PixelFormat.UncompressedR8G8B8A8;
    }

    /// <summary>A file that is no picture is reported, and shows as nothing.</summary>
    Image Decode(string file)
    {
        Image image = assets.Has(file) ? Raylib.LoadImageFromMemory(Path.GetExtension(file), assets.Bytes(file)) : default;
        if (!Raylib.IsImageValid(image))
        {
            Log.Error($"The picture 'content/{file}' is damaged.");
            return Raylib.GenImageColor(2, 2, Color.Blank);
        }
        if (image.Format == PixelFormat.UncompressedR8G8B8)
            AddAlpha(ref image);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        return image;
    }

    /// <summary>All that can be done without the graphics card, and so on any thread.</summary>
    unsafe Image Prepare(string file)
    {
        Image image = Decode(file);

        // In this order: the smaller copies are made from straight alpha, and would get bright rims from premultiplied pixels.
        Raylib.ImageMipmaps(ref image);
        int pixelCount = 0;
        for (int level = 0; level < image.Mipmaps; level++)
            pixelCount += Math.Max(1, image.Width >> level) * Math.Max(1, image.Height >> level);
        var allLevels = new Span<byte>(image.Data, 4 * pixelCount);
        Textures.Premultiply(allLevels, allLevels);
        return image;
    }

    double ExpiryOf(string file) => IsPanel(file) ? double.MaxValue : _now + (IsLarge(file) ? LargePatience : FilePatience);

    bool IsLarge(string file)
    {
        if (!_isLarge.TryGetValue(file, out bool isLarge))
            _isLarge[file] = isLarge = new FileInfo(assets.Locate(file)) is { Exists: true, Length: > LargeFile };
        return isLarge;
    }

    void Order(string file) => _coming[file] = Task.Run(() => Prepare(file));

    void Receive(string file, Image image)
    {
        if (_kept.ContainsKey(file))   // somebody couldn't wait
            Raylib.UnloadImage(image);
        else
            _kept[file] = new(Upload(image)) { Arrived = _now, Expires = ExpiryOf(file) };
    }

    void FreeExpired(double now)
    {
        foreach ((object origin, Kept kept) in _kept)
        {
            if (kept.Expires < now && _kept.Remove(origin))
                Raylib.UnloadTexture(kept.Texture);
        }
    }

    sealed record Kept(Texture2D Texture)
    {
        public double Arrived { get; init; } = -FadeSeconds;
        public double Expires { get; set; }
        public int? Version { get; set; }
    }
}
