namespace Engine;

/// <summary>The look of letters.</summary>
/// <param name="Size">The height of the em square, in canvas units.</param>
/// <param name="Colour">For all that stands outside colour tags.</param>
/// <param name="Font">A path in the content; null takes <see cref="Game.Font"/>.</param>
/// <param name="LineHeight">As a multiple of the size; null takes the font's own.</param>
/// <param name="Outline">The colour of a rim around the letters; clear for none.</param>
/// <param name="Shadow">The colour of a copy just below the letters; clear for none.</param>
public readonly record struct TextStyle(
    float Size, Colour Colour, string? Font = null, float? LineHeight = null, Colour Outline = default, Colour Shadow = default)
{
    /// <summary>The same at another size.</summary>
    public TextStyle At(float size) => this with { Size = size };

    /// <summary>The same in another colour.</summary>
    public TextStyle In(Colour colour) => this with { Colour = colour };
}
