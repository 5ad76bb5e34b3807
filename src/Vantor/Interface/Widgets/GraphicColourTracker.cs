namespace Vantor.Interface.Widgets;

/// <summary>Gives one picture or label the colour of another, in every frame.</summary>
public sealed class GraphicColourTracker : Component
{
    public Element? Tracker { get; set; }
    public Element? Tracked { get; set; }

    protected override void OnUpdate()
    {
        if (Tracked.OrNull switch { Picture picture => picture.Colour, Label label => label.Colour, _ => (Colour?)null } is not { } colour)
            return;
        (Tracker as Picture)?.Colour = colour;
        (Tracker as Label)?.Colour = colour;
    }
}
