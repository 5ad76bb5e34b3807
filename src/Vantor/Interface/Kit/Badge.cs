namespace Vantor.Interface.Kit;

/// <summary>A red spot with a number or a word. It sits on the top right corner of what it is put on.</summary>
public sealed class Badge : TextBoard
{
    public Badge(string text = "") : base("badge", text, Style.Strong.At(20), height: 34, sides: 10) =>
        (Anchor, Margin) = (Anchor.TopRight, new(0, -11, -9, 0));

    /// <summary>No text hides it.</summary>
    public void Show(string? text) => (Text, IsActive) = (text ?? "", !string.IsNullOrEmpty(text));
}
