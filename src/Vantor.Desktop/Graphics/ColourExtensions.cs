namespace Vantor.Desktop.Graphics;

/// <summary>Colours as shaders take them.</summary>
static class ColourExtensions
{
    extension(Colour colour)
    {
        /// <summary>Red, green, blue and alpha from 0 to 1.</summary>
        public Vector4 Shares => new Vector4(colour.Red, colour.Green, colour.Blue, colour.Alpha) / 255;
    }

    public static Colour ToColour(this Vector4 shares)
    {
        Vector4 steps = Vector4.Round(Vector4.Clamp(shares, Vector4.Zero, Vector4.One) * 255);
        return new((byte)steps.X, (byte)steps.Y, (byte)steps.Z, (byte)steps.W);
    }
}
