namespace Vantor.Interface.Kit;

/// <summary>A dialog with a picture on the left, and on the right a banner, the words and the choices.</summary>
public sealed class StoryWindow : Window
{
    public StoryWindow() : base(WindowSize.Medium)
    {
        var side = new Column
        {
            Grow = 1,
            Anchor = Anchor.Fill,
            Margin = new(0, 12, 4, 44),
            Spacing = Theme.Gap,
            Children = { Banner, Words, Choices },
        };
        Body.Children.Add(new Row { Grow = 1, Spacing = 48, Children = { Illustration, side } });
    }

    public Illustration Illustration { get; } = new() { Margin = new(4, 4, 0, 0) };
    public Banner Banner { get; } = new("", Theme.Story) { Margin = new(-14, 0, -14, Theme.Near) };

    /// <summary>Has the room that the choices leave; a long text gets smaller letters.</summary>
    public Label Words { get; } = new() { Style = Style.Speech, Grow = 1, Shrinks = true };

    /// <summary>Cards, rows and buttons, each as wide as the words.</summary>
    public Column Choices { get; } = new() { Spacing = Theme.Gap };

    /// <summary>For a dialog with room to spare: its words are large and stand midway between the banner and the choices.</summary>
    public void CentreWords(float letterSize = 34)
    {
        (Words.Style, Words.Grow) = (Style.Speech.At(letterSize), 0);
        SceneObject side = Words.Parent!;
        side.Children.Move(side.Put(new Spacer()), 1);
        side.Children.Move(side.Put(new Spacer()), 3);
    }
}
