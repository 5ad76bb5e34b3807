namespace Vantor.Interface.Kit;

/// <summary>One line of a list: an icon, words, and at its end whatever is put into <see cref="End"/>.</summary>
public class ListRow : Board
{
    public ListRow(string? icon = null, string text = "") : base("inset")
    {
        (Height, Padding) = (72, new(14, 4, Theme.Gap, 4));
        Icon = new(icon, 52);
        Label = new(text, Style.Body) { Grow = 1, Shrinks = true };
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = 12, Children = { Icon, Label, End } });
    }

    public Icon Icon { get; }
    public Label Label { get; }
    public Row End { get; } = new() { Spacing = 12 };

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}
