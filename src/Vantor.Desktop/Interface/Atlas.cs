using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Interface;

/// <summary>One texture for all letters and icons, each at the very pixels that it covers. When it is full it starts again.</summary>
sealed class Atlas : IDisposable
{
    const int Side = 2048;

    readonly Texture2D _texture = Textures.From(new Bitmap(Side, Side));
    readonly Dictionary<Entry, Stamp> _stamps = [];
    readonly Shelves _shelves = new(Side);

    public uint Texture => _texture.Id;

    public bool TryFind(Entry entry, out Stamp stamp) => _stamps.TryGetValue(entry, out stamp);

    /// <summary>Takes premultiplied pixels with a transparent rim, which keeps neighbours from showing through.</summary>
    public Stamp Add(Entry entry, Bitmap pixels, Vector2 corner)
    {
        if (_shelves.Take(pixels.Width, pixels.Height) is not { } place)
        {
            StartAgain();
            place = _shelves.Take(pixels.Width, pixels.Height) ?? throw new ArgumentException($"{entry} is larger than the atlas.", nameof(pixels));
        }
        Raylib.UpdateTextureRec(_texture, new Rectangle(place.Corner, place.Size), pixels.Pixels);
        return _stamps[entry] = new(new(place.Corner / Side, place.Size / Side), place with { Corner = corner });
    }

    public void Dispose() => Raylib.UnloadTexture(_texture);

    void StartAgain()
    {
        Rlgl.DrawRenderBatchActive();   // what waits to be drawn still needs the old pixels
        _stamps.Clear();
        _shelves.Clear();
    }

    /// <summary>What a stamp shows: a letter of a font or an icon's file, at a size in pixels.</summary>
    public readonly record struct Entry(object Origin, float Size, char Letter = default, float PenFraction = 0, float Rim = 0);

    /// <summary>A part of the texture, and the pixels that it covers as seen from the pen.</summary>
    public readonly record struct Stamp(Box Source, Box Pixels);
}
