namespace Engine;

/// <summary>A run of letters that share a colour, or one sprite by its name. Without a colour it has that of its label.</summary>
public readonly record struct TextSpan(string Text, Colour? Colour = null, bool IsSprite = false)
{
    public int Letters => IsSprite ? 1 : Text.Length;
}
