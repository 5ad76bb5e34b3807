using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>One tab of the town's bar: an icon with its badge, and below it the name and the key.</summary>
public sealed class BottomBarButton : Control
{
    readonly Icon _icon;
    readonly Label _name;
    readonly Label _extraText = new() { Style = Style.Body.At(23), Wraps = false, IsActive = false };
    readonly Row _caption = new() { Anchor = Anchor.Bottom, Margin = 4, Spacing = Theme.Near };

    public BottomBarButton(string name, string icon, Key key)
    {
        (Name, Key, Sound, Colour, Grow, Anchor) = (name, key, "ItemTypeSelected", Colour.Clear, 1, Anchor.Fill);
        Repeats = Repeats.Ignored;   // a click on the open tab closes it
        _icon = Face.Put(new Icon(icon, 68) { Anchor = Anchor.Top });

        // The badge grows to the right, away from the icon.
        Notification = Face.Create(NotificationDot.Template);
        var badge = (Element)Notification.Object;
        (badge.Anchor, badge.Margin) = (Anchor.TopLeft, new(62, -16, -200, 0));

        _name = _caption.Put(new Label(name, Style.Body.At(23)));
        _caption.Children.Add(_extraText);
        _caption.Children.Add(new Label(Shortcuts.NameOf(key), Style.Strong.At(23).In(Theme.Gold)) { Margin = new(4, 0, 0, 0) });
        Children.Add(Face);
        Children.Add(_caption);
    }

    /// <summary>The icon with all that sticks to it.</summary>
    public Panel Face { get; } = new() { Width = 76, Height = 76, Anchor = Anchor.Top, Margin = 6 };

    public NotificationDot Notification { get; }

    /// <summary>Stands in brackets after the name.</summary>
    public void SetExtraButtonText(string? text) => _extraText.ShowText(string.IsNullOrEmpty(text) ? null : $"({text})");

    /// <param name="closeness">1 under the highlight, which then tells its name; 0 at rest.</param>
    internal void Raise(float closeness, float scale, float lift) =>
        (Face.Scale, Face.Shift, _caption.Opacity) = (new(float.Lerp(1, scale, closeness)), new(0, -lift * closeness), 1 - closeness);

    protected override void Paint(Look look)
    {
        bool isTouched = look is Look.Hover or Look.Pressed;
        (_icon.Glow, _icon.Scale, _icon.Shift) = (isTouched ? 0.25f : 0, new(isTouched ? 1.06f : 1), SinkOf(look));
        _name.Colour = _extraText.Colour = isTouched ? Theme.Gold : Theme.Parchment;
    }
}
