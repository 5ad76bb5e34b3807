namespace Vantor.Desktop.Graphics;

/// <summary>The size of a window or a texture.</summary>
readonly record struct PixelSize(int Width, int Height)
{
    public Vector2 Vector => new(Width, Height);

    /// <summary>Rounded, and never empty.</summary>
    public static PixelSize Of(Vector2 size) => new(Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));

    public PixelSize Times(float factor) => Of(Vector * factor);
}
