using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>One value of the hero on a plate: an icon, its name and the number.</summary>
public sealed class ValueTile : Board
{
    readonly Label _value = new() { Style = Style.Strong.At(30), Wraps = false, Shrinks = true };

    public ValueTile(string icon, string name) : base("inset")
    {
        (Name, Grow, Height, Padding) = (name, 1, 122, new(14, 0, 10, 0));
        var words = new Column { Grow = 1, Children = { new Label(name, Style.Body.In(Theme.Muted)), _value } };
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = 10, Children = { new Icon(icon, 60), words } });
    }

    public string Text
    {
        get => _value.Text;
        set
        {
            if (Text != "" && Text != value)
                _value.PlayMotion("BadgePulse").Drop();
            _value.Text = value;
        }
    }
}
