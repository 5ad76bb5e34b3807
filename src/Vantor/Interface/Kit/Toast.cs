namespace Vantor.Interface.Kit;

/// <summary>The plate of a piece of news: an icon, a heading and a line below it.</summary>
public sealed class Toast : Board
{
    public Toast(string? icon, string heading = "", string text = "") : base("toast")
    {
        (Height, Padding, TakesPointer) = (88, new(24, 0, 36, 0), false);
        Icon = new(icon, 64);
        Heading = Lines.Put(new Label(heading, Style.Heading.At(22)));
        Detail = Lines.Put(new Label(text, Style.Small.In(Theme.Parchment)));
        Children.Add(new Row { Anchor = Anchor.Left, Spacing = 12, Children = { Icon, Lines } });
    }

    public Icon Icon { get; }
    public Column Lines { get; } = new();
    public Label Heading { get; }
    public Label Detail { get; }
}
