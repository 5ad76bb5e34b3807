namespace Vantor.Interface.Kit;

/// <summary>The kinds of text; none is shown smaller than 18. Numbers never stand in the display face, whose 1 looks like an I.</summary>
public static class Style
{
    const string DisplayFace = "fonts/Cinzel-Bold.ttf", ReadingFace = "fonts/Lato-Medium.ttf", HeavyFace = "fonts/Lato-Black.ttf";

    public static TextStyle Title { get; } = new(34, Theme.Parchment, DisplayFace, 1.25f, Shadow: Theme.Ink.WithAlpha(0.75f));
    public static TextStyle Heading { get; } = Title.At(26).In(Theme.Gold);
    public static TextStyle Button { get; } = Title.At(24);
    public static TextStyle Body { get; } = new(21, Theme.Parchment, ReadingFace, 1.45f);

    /// <summary>What people say and stories tell.</summary>
    public static TextStyle Speech { get; } = Body.At(28);

    public static TextStyle Small { get; } = Body.At(20).In(Theme.Muted);
    public static TextStyle Strong { get; } = new(22, Theme.Parchment, HeavyFace, 1.4f);

    /// <summary>Outlined, to be read on bars, pictures and the world.</summary>
    public static TextStyle Number { get; } = new(24, Theme.Parchment, HeavyFace, 1.2f, Outline: Theme.Ink);

    /// <summary>A title on a coloured banner or on the world.</summary>
    public static TextStyle Banner { get; } = Title.At(32) with { Outline = Theme.Ink };
}
