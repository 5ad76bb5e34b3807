namespace Vantor.Interface.Kit;

/// <summary>A word on a small coloured label, such as a difficulty.</summary>
public sealed class Tag : TextBoard
{
    public Tag(string text, Colour colour) : base("tag", text, Style.Strong.At(20).In(Theme.Ink), height: 34, sides: 16) =>
        (Colour, Anchor) = (colour, Anchor.Left);
}
