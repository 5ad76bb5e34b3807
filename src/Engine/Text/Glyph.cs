namespace Engine;

/// <summary>The picture of one letter: how much of each pixel it covers, in rows from the top.</summary>
/// <param name="Corner">Where its top left pixel lies from the pen, which stands on the baseline.</param>
public sealed record Glyph(int Width, int Height, Vector2 Corner, byte[] Coverage);
