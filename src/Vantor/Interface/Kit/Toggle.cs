/*
 * Shows an on/off setting as a card whose check box, name and icon follow IsOn. Setting IsOn
 * stores the value and asks for a repaint, and Paint then picks the pictures and colours from it.
 */
namespace Vantor.Interface.Kit;

/// <summary>A setting on a card: icon, name and check box. It only shows <see cref="IsOn"/>; its screen decides what a press does.</summary>
public sealed class Toggle : Card
{
    readonly Picture _box = new() { Width = 40, Height = 40 };
    readonly Icon _icon;
    readonly Label _name;

    public Toggle(string text, string? icon = null, bool isOn = false, string? note = null)
    {
        (Name, IsOn, Sound, Width, Height) = (text, isOn, "UIButtonClick", 328, 104);
        _icon = new(icon, 66);
        _name = new(text, Style.Strong) { Wraps = false, Shrinks = true };
        var words = new Column { Grow = 1, Anchor = Anchor.Left, Children = { _name } };
        if (note != null)
            words.Children.Add(new Label(note, Style.Small));
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = 12, Children = { _icon, words, _box } });
    }

    public bool IsOn
    {
        get;
        set
        {
            // Pulses only on a real change, and only once the card has a size, so a value set
            // before layout appears without a motion.
            if (value != field && Size != default)
                _box.PlayMotion("BadgePulse").Drop();
            field = value;
            Repaint();
        }
    }

    protected override void Paint(Look look)
    {
        base.Paint(look);
        // The box follows the card's look, but just as hover or normal; a pressed card uses the
        // hover picture.
        _box.Image = PanelOf(IsOn ? "check_on" : "check_off", look is Look.Hover or Look.Pressed ? Look.Hover : Look.Normal);
        (_name.Colour, _icon.Colour) = IsOn ? (Theme.Parchment, Colour.White) : (Theme.Muted, Theme.Dimmed);
    }
}
