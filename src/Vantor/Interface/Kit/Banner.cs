namespace Vantor.Interface.Kit;

/// <summary>A ribbon with a title, plain or in the colour of a quest, a story or a difficulty.</summary>
public sealed class Banner : TextBoard
{
    const float Ends = 65;

    readonly Board _cloth = new("banner") { Anchor = Anchor.Fill, Margin = new(-Ends, 0), TakesPointer = false };

    public Banner(string text, Colour? colour = null) : base("title", text, Style.Title, height: 74, Ends)
    {
        Children.Add(_cloth);
        Children.Move(_cloth, 0);
        Label.Shrinks = true;
        Tint = colour;
    }

    public Colour? Tint
    {
        get;
        set => (field, _cloth.IsActive, _cloth.Colour, Label.Style) =
            (value, value.HasValue, value ?? default, value.HasValue ? Style.Banner : Style.Title);
    }
}
