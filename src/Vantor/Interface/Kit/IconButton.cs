namespace Vantor.Interface.Kit;

/// <summary>A square button that shows only an icon.</summary>
public sealed class IconButton : PushButton
{
    public IconButton(string icon, float size = 64, Tone tone = Tone.Violet) : base("", tone, icon)
    {
        (Name, Width, Height, Padding) = (icon, size, size, 0);
        Icon.Width = Icon.Height = MathF.Round(0.56f * size);
    }
}
