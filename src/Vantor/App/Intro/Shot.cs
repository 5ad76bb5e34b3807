namespace Vantor.App.Intro;

/// <summary>What a page of the intro shows: a text, and a picture in which the eye moves from one part to another.</summary>
/// <param name="From">In shares of the picture's size.</param>
public sealed record Shot(string TextId, string Image, Box From, Box To)
{
    /// <summary>Stands above the text.</summary>
    public string? Title { get; init; }

    /// <summary>The point of the picture from which it rings. Night falls on such a page.</summary>
    public Vector2? Bell { get; init; }

    /// <summary>The image of somebody who turns up at the end.</summary>
    public string? Visitor { get; init; }
}
