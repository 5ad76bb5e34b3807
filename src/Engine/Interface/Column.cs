namespace Engine;

/// <summary>Children from top to bottom, each as wide as the column unless it has a width or an anchor.</summary>
public class Column() : Line(axis: 1)
{
    private protected override Anchor AnchorOf(Element child) =>
        child is { Anchor.X: Align.Natural, Width: null } ? Anchor.Fill : child.Anchor with { Y = Align.Fill };
}
