namespace Engine;

/// <summary>The vignette effect as a white image that is clear in the middle, to be tinted and stretched over an element.</summary>
public static class VignetteMask
{
    const int Side = 128;

    /// <param name="xBias">How deep it reaches in from left and right, compared with top and bottom.</param>
    /// <param name="exponent">1 fades evenly; more keeps it close to the edge.</param>
    /// <param name="percent">How deep it reaches in from top and bottom, as a share of the height.</param>
    public static Bitmap Draw(float xBias, float exponent, float percent)
    {
        byte[] pixels = new byte[Side * Side * 4];
        Array.Fill(pixels, byte.MaxValue);
        for (int i = 0; i < Side * Side; i++)
        {
            Vector2 depth = new(Depth(i % Side, percent * xBias), Depth(i / Side, percent));
            pixels[(i * 4) + 3] = (byte)(255 * MathF.Pow(MathF.Min(depth.Length(), 1), exponent));
        }
        return new(Side, Side, pixels);
    }

    /// <summary>1 at either edge, 0 from the inner end of the band on.</summary>
    static float Depth(int pixel, float band) => band > 0 ? MathF.Max(0, 1 - (Math.Min(pixel, Side - 1 - pixel) / (band * Side))) : 0;
}
