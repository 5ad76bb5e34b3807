using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

partial class VirtualJoystick
{
    /// <summary>A point on a canvas with both rings around it. Move it, and the inner ring, with <see cref="Element.CentreOn"/>.</summary>
    public static readonly Template<VirtualJoystick, Panel> Template = new("Joystick", (joystick, centre) =>
    {
        (centre.Width, centre.Height, centre.IgnoresPointer) = (0, 0, true);
        centre.Children.Add(joystick.OuterRing);
        centre.Children.Add(joystick.InnerRing);
    });

    static Bar Ring(float fill) => new()
    {
        Shape = BarShape.Round,
        Anchor = Anchor.Centre,
        Colour = Theme.Parchment.WithAlpha(fill),
        Children = { new Bar { Shape = BarShape.Round, Thickness = 4, Colour = Theme.Parchment.WithAlpha(0.7f), Anchor = Anchor.Fill } },
    };
}
