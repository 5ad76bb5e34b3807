namespace Engine;

/// <summary>Children from left to right, each in the middle of the row's height unless its anchor says otherwise.</summary>
public class Row() : Line(axis: 0)
{
    private protected override Anchor AnchorOf(Element child) =>
        child.Anchor.Y is Align.Natural ? Anchor.AlongMiddle : child.Anchor with { X = Align.Fill };
}
