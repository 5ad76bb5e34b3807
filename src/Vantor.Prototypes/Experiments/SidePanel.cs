using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Experiments;

/// <summary>The strip at the left of a prototype: its name, and below that its controls. A square view in the middle stays free.</summary>
sealed class SidePanel : Column
{
    public const float Breadth = 392;

    public SidePanel(string title, params IEnumerable<Element> controls)
    {
        (Width, Padding, Spacing) = (Breadth, Theme.Far, Theme.Gap);
        Children.Add(new Label(title, Style.Heading));
        foreach (Element control in controls)
            Children.Add(control);
    }

    /// <summary>A button that counts every click, however hasty.</summary>
    public static PushButton StepButton(string text) => new(text, Tone.Gold) { Repeats = Repeats.Counted };

    /// <summary>Puts it on a canvas: beside the world, or beside <paramref name="view"/>, which then gets the rest of the window.</summary>
    public void ShowOn(SceneObject owner, Element? view = null)
    {
        var screen = new Panel { Colour = view is null ? Colour.Clear : Theme.Plum };
        if (view != null)
            screen.Children.Add(new Panel { Anchor = Anchor.Fill, Margin = new(Breadth, 0, 0, 0), Children = { view } });
        screen.Children.Add(new Panel { Colour = Theme.Night, Anchor = new(Align.Start, Align.Fill), Children = { this } });
        owner.Put(screen.OnCanvas(CanvasOrder.Hud));
    }
}
