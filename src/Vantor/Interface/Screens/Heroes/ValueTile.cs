using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>One value of the hero on a plate: an icon, its name and the number.</summary>
public sealed class ValueTile : Board
{
    readonly Label _value = new() { Style = Style.Strong.At(30), Wraps = false, Shrinks = true };
    Vector2? _range;

    public ValueTile(string icon, string name) : base("inset")
    {
        (Name, Grow, Height, Padding) = (name, 1, 122, new(14, 0, 10, 0));
        var words = new Column { Grow = 1, Children = { new Label(name, Style.Body.At(23).In(Theme.Muted)), _value } };
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = 10, Children = { new Icon(icon, 60), words } });
    }

    public string Text => _value.Text;

    /// <summary>A range, or one number if both ends are the same. To a new one it counts, in green or red.</summary>
    public void Show(int least, int most)
    {
        Vector2 to = new(least, most), from = _range ?? to;
        _range = to;
        Colour tint = to.X + to.Y >= from.X + from.Y ? Theme.Good : Theme.Bad;
        if (from != to)
            _value.PlayMotion("BadgePulse").Drop();
        Animate(from == to ? 0 : Theme.Count, t =>
        {
            var shown = Vector2.Round(Vector2.Lerp(from, to, t));
            _value.Text = shown.X == shown.Y ? $"{shown.X:F0}" : $"{shown.X:F0}-{shown.Y:F0}";
            _value.Colour = t < 1 ? tint : Theme.Parchment;
        }).Drop();
    }
}
