namespace Vantor.Tests.Interface.Screens;

/// <summary>Finds what a player couldn't read.</summary>
static class Legibility
{
    const float SmallestLetters = 18;

    /// <summary>The texts on the screen that are too small, or larger than their place.</summary>
    public static IEnumerable<string> CrampedTexts(this HeadlessGame game) =>
        game.Scenes.Current.FindAll<Label>().Where(IsCramped).Select(label => label.Text);

    static bool IsCramped(Label label) =>
        label.Text != "" && (label.Layout.LetterSize < SmallestLetters || label.Layout.Size.X > label.Size.X + 1
            || label.Layout.Size.Y > label.Size.Y + 1 || label.Size.X > label.Holder!.Size.X + 1);
}
