namespace Vantor.Interface.Kit;

/// <summary>The gold-edged frame of a screen: a ribbon with the title, a button that closes it, a body, and a footer for buttons.</summary>
public class Window : Board
{
    const float Rim = 44, RimUnderTitle = 62;

    readonly Column _sections = new() { Anchor = Anchor.Fill, Spacing = Theme.Gap };

    /// <param name="title">Without one there is neither a ribbon nor a close button.</param>
    public Window(WindowSize size, string? title = null, bool canClose = true) : base("window")
    {
        float top = title is null ? Rim : RimUnderTitle;
        (Width, Height, Anchor) = (size.Width, size.Height, Anchor.Centre);
        (Margin, Padding) = (new(0, -size.Lift, 0, size.Lift), new(Rim, top, Rim, Rim));
        Body.Grow = size.Height is null ? 0 : 1;
        Ribbon = new(title ?? "") { IsActive = title is not null, MinWidth = 300, Height = 68 };
        (Ribbon.Anchor, Ribbon.Margin) = (Anchor.Top, new(0, -top - 32, 0, 0));
        Close = new("close", tone: Tone.Red)
        {
            Name = "Close",
            IsActive = title is not null && canClose,
            Keys = Shortcuts.Cancel,
            Anchor = Anchor.TopRight,
            Margin = new(0, -top - 14, -Rim - 14, 0),
        };

        _sections.Children.Add(Body);
        Children.Add(_sections);
        Children.Add(Ribbon);
        Children.Add(Close);
    }

    public Banner Ribbon { get; }
    public IconButton Close { get; }
    public Column Body { get; } = new() { Spacing = Theme.Gap };

    /// <summary>Takes its room from the body as soon as it is first used.</summary>
    public Row Footer => field ??= _sections.Put(new Row { Spacing = Theme.Gap, Gather = Align.Centre });

    public string Title
    {
        get => Ribbon.Text;
        set => Ribbon.Text = value;
    }
}
