namespace Vantor.Interface.Kit;

/// <summary>A square image, by the name of an icon ("coin") or by a path. Without an image it is hidden.</summary>
public sealed class Icon : Picture
{
    public Icon(string? image, float size)
    {
        (Width, Height, Fit, TakesPointer) = (size, size, Fit.Contain, false);
        Show(image);
    }

    public void Show(string? image) => (Image, IsActive) = (image, !string.IsNullOrEmpty(image));
}
