/*
 * Hands out one texture for each image name, made on first request and kept until Dispose. Three
 * names are computed as white round shapes; the others are looked up as pictures and decoded.
 * Every bitmap has its colours premultiplied before it is uploaded, which the colours that
 * SpritePass sends rely on.
 */
using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Drawing;

/// <summary>The textures of decals and particles, with their colours multiplied by their alpha.</summary>
sealed class SpriteImages(Assets assets) : IDisposable
{
    const int Side = 128;

    readonly Dictionary<string, Texture2D> _textures = [];

    public Texture2D this[string image]
    {
        get
        {
            if (!_textures.TryGetValue(image, out Texture2D texture))
                _textures[image] = texture = Upload(Make(image));
            return texture;
        }
    }

    public void Dispose()
    {
        foreach (Texture2D texture in _textures.Values)
            Raylib.UnloadTexture(texture);
    }

    /// <summary>A white shape from its opacity at each distance from the middle, where 1 is the edge.</summary>
    static Bitmap Round(Func<float, float> opacityAt)
    {
        byte[] pixels = new byte[Side * Side * 4];
        Array.Fill(pixels, byte.MaxValue);
        for (int i = 0; i < Side * Side; i++)
        {
            // Brings the pixel's column and row from 0..127 to -1..1. The corner pixel 0 becomes
            // (-1, -1) at distance 1.41, where a glow's opacity of -0.41 is clamped to 0.
            float opacity = Math.Clamp(opacityAt(((new Vector2(i % Side, i / Side) / (Side - 1) * 2) - Vector2.One).Length()), 0, 1);
            // Eases both ends of the slope: an opacity of 0.25 becomes 0.156, stored as 39.
            pixels[(i * 4) + 3] = (byte)(255 * opacity * opacity * (3 - (2 * opacity)));
        }
        return new(Side, Side, pixels);
    }

    static Texture2D Upload(Bitmap bitmap)
    {
        Textures.Premultiply(bitmap.Pixels, bitmap.Pixels);
        return Textures.From(bitmap);
    }

    /// <summary>
    /// A disc is full up to a distance of 0.96; a ring peaks at 0.94 and is gone at 0.88 and 1.
    /// </summary>
    Bitmap Make(string image) => image switch
    {
        DecalView.Glow => Round(distance => 1 - distance),
        DecalView.Disc => Round(distance => (1 - distance) * 25),
        DecalView.Ring => Round(distance => (0.06f - MathF.Abs(distance - 0.94f)) * 30),
        _ => Read(image),
    };

    Bitmap Read(string image)
    {
        if (assets.FindPicture(image) is { } path)
            return assets.Decode(path, Bitmap.Read);
        // The glow is kept under the missing name, so this is logged once per name.
        Log.Error($"There is no picture '{image}' for a decal.");
        return Make(DecalView.Glow);
    }
}
