namespace Vantor.Interface.Kit;

/// <summary>A large window with things to choose from on the left, and on the right the details of the chosen one above the main button.</summary>
public sealed class TwoPane : Window
{
    public TwoPane(string title, bool canClose = true) : base(WindowSize.Large, title, canClose)
    {
        var left = new Column { Width = 960, Anchor = Anchor.Fill, Spacing = Theme.Gap };
        left.Children.Add(new Board("inset") { Grow = 1, Padding = new(24, 16, 4, 16), Children = { List } });
        left.Children.Add(ListFooter);
        var right = new Column { Grow = 1, Anchor = Anchor.Fill, Spacing = Theme.Gap, Children = { Details, Actions } };
        Body.Children.Add(new Row { Grow = 1, Spacing = Theme.Far, Children = { left, right } });
    }

    /// <summary>912 wide inside: three cards of 296 in a grid with a spacing of 12.</summary>
    public ScrollList List { get; } = new() { Anchor = Anchor.Fill };

    /// <summary>Below the list, for timer and refresh. Switch it off where there are none.</summary>
    public Row ListFooter { get; } = new() { Height = 80, Spacing = 12 };

    public Column Details { get; } = new() { Grow = 1, Spacing = Theme.Gap };

    public Column Actions { get; } = new() { Spacing = Theme.Gap };
}
