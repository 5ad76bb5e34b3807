/*
 * Paints a page tab whose look decides its panel, caption colour and size together. Paint maps
 * each Look to one of three panels, and a selected tab grows from 56 to 60 while a top margin of
 * -4 makes up for the difference.
 */
namespace Vantor.Interface.Kit;

/// <summary>Opens one of several pages. Tabs stand in a row on the upper edge of their page.</summary>
public sealed class Tab : Control
{
    readonly IconLabel _caption;

    public Tab(string text, string? icon = null)
    {
        (Name, Sound, Anchor, MinWidth, Height, Padding) = (text, "ItemTypeSelected", Anchor.Bottom, 180, 56, new(24, 0));
        _caption = this.Put(new IconLabel(icon, text, 32, Style.Button.At(21)) { Anchor = Anchor.Centre });
    }

    protected override void Paint(Look look)
    {
        (Look panel, _caption.Label.Colour) = look switch
        {
            Look.Selected => (look, Theme.Gold),
            Look.Hover or Look.Pressed => (Look.Hover, Theme.Parchment),
            _ => (Look.Normal, look is Look.Disabled ? Theme.Dimmed : Theme.Muted),
        };
        // A pressed tab shares the hover panel and a disabled one the normal panel; for the
        // disabled tab just the dimmer caption tells them apart.
        Image = PanelOf("tab", panel);
        (Height, Margin) = look is Look.Selected ? (60, new Edges(0, -4, 0, 0)) : (56, 0);
    }
}
