using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Avatars;

partial class FlyingTextEffect
{
    /// <summary>It grows out of the character and stays long enough to be read.</summary>
    public static readonly Template<FlyingTextEffect> Status = Build("Status text", textSize: 36, seconds: 1.3f, firstSize: 0.4f);

    /// <summary>It slams in large and is soon gone.</summary>
    public static readonly Template<FlyingTextEffect> Battle = Build("Battle text", textSize: 42, seconds: 0.7f, firstSize: 1.6f);

    static Template<FlyingTextEffect, Row> Build(string name, float textSize, float seconds, float firstSize) => new(name, (text, row) =>
    {
        (text.Seconds, text.Rise, text.FirstSize) = (seconds, Pace, firstSize);
        (row.Anchor, row.Spacing) = (Anchor.TopLeft, Theme.Near);
        row.Children.Add(text._icon = new Picture { Width = textSize * 1.2f, Height = textSize * 1.2f });
        row.Children.Add(text._label = new Label("", Style.Number.At(textSize)) { TextAlign = Align.Centre, Wraps = false });
    });
}
