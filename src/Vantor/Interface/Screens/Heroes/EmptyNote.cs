using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>Stands in the middle of a place that holds nothing yet, and says why.</summary>
public sealed class EmptyNote : Column
{
    public EmptyNote(string icon, string text, float iconSize = 120)
    {
        (Anchor, MaxWidth, Spacing, IgnoresPointer) = (Anchor.Centre, 640, Theme.Near, true);
        Children.Add(new Icon(icon, iconSize) { Anchor = Anchor.Top, Colour = Theme.Faint });
        Children.Add(new Label(text, Style.Body.At(25).In(Theme.Muted)) { TextAlign = Align.Centre });
    }
}
