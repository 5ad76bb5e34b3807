using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Interface;

/// <summary>One texture for all letters and icons, each at the very pixels that it covers. When it is full it starts again, and may grow once.</summary>
sealed class Atlas : IDisposable
{
    /// <summary>The usual one takes 8 MB, and holds what a scene shows in a common window.</summary>
    static readonly PixelSize Usual = new(1024, 2048), Largest = new(2048, 2048);

    readonly Dictionary<Entry, Stamp> _stamps = [];
    readonly Shelves _shelves = new(Usual);
    PixelSize _size = Usual;
    Texture2D _texture = Textures.From(new Bitmap(Usual.Width, Usual.Height));

    public uint Texture => _texture.Id;

    public bool TryFind(Entry entry, out Stamp stamp) => _stamps.TryGetValue(entry, out stamp);

    /// <summary>Takes premultiplied pixels with a transparent rim, which keeps neighbours from showing through.</summary>
    public Stamp Add(Entry entry, Bitmap pixels, Vector2 corner)
    {
        if (_shelves.Take(pixels.Width, pixels.Height) is not { } place)
        {
            StartAgain(Largest);
            place = _shelves.Take(pixels.Width, pixels.Height) ?? throw new ArgumentException($"{entry} is larger than the atlas.", nameof(pixels));
        }
        Raylib.UpdateTextureRec(_texture, new Rectangle(place.Corner, place.Size), pixels.Pixels);
        return _stamps[entry] = new(new(place.Corner / _size.Vector, place.Size / _size.Vector), place with { Corner = corner });
    }

    /// <summary>For behind a loading picture: starts again if it might otherwise have to in the middle of play.</summary>
    public void MakeRoom()
    {
        if (_shelves.IsHalfFull)
            StartAgain(_size);
    }

    public void Dispose() => Raylib.UnloadTexture(_texture);

    void StartAgain(PixelSize size)
    {
        Rlgl.DrawRenderBatchActive();   // what waits to be drawn still needs the old pixels
        _stamps.Clear();
        _shelves.Clear(size);
        if (size == _size)
            return;
        Raylib.UnloadTexture(_texture);
        (_size, _texture) = (size, Textures.From(new Bitmap(size.Width, size.Height)));
    }

    /// <summary>What a stamp shows: a letter of a font or an icon's file, at a size in pixels.</summary>
    public readonly record struct Entry(object Origin, float Size, char Letter = default, float PenFraction = 0, float Rim = 0);

    /// <summary>A part of the texture, and the pixels that it covers as seen from the pen.</summary>
    public readonly record struct Stamp(Box Source, Box Pixels);
}
