namespace Engine;

/// <summary>A span without spaces that has found its place.</summary>
/// <param name="Corner">Its left end, at the top of its line.</param>
/// <param name="FirstLetter">How many letters, spaces and sprites of the text come before it.</param>
public readonly record struct TextPiece(TextSpan Span, Vector2 Corner, float Width, int FirstLetter)
{
    public int Letters => Span.Letters;
}
