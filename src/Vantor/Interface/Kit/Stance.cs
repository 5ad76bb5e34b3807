namespace Vantor.Interface.Kit;

/// <summary>One moment of a motion: how an element is moved, sized, turned (in degrees), faded and lit.</summary>
public readonly record struct Stance(float X = 0, float Y = 0, float Size = 1, float Turn = 0, float Opacity = 1, float Glow = 0)
{
    public static Stance Rest => new(Size: 1);

    public void ApplyTo(Element element) =>
        (element.Shift, element.Scale, element.Turn, element.Opacity, element.Glow) = (new(X, Y), new(Size), Turn, Opacity, Glow);
}
