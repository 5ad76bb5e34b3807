/*
 * Each frame puts the words back at rest, measures how far they overlap the hero on screen, and
 * shifts them sideways by just that much.
 */
using Vantor.Gameplay.Avatars;

namespace Vantor.Interface.Widgets;

/// <summary>Lets words in the world stand beside the hero when they would hide him.</summary>
public sealed class StepAside : Component
{
    protected override void OnUpdate()
    {
        var words = (Element)Object;
        words.Shift = Vector2.Zero;
        Box box = words.BoxOnScreen;
        if (box.Size.X == 0 || PlayerController.Walking?.BodyOnScreen is not { } hero)
            return;
        // Widths of 100 and 60 with middles 30 apart overlap by 80 - 30 = 50.
        float aside = box.Middle.X - hero.Middle.X, missing = ((box.Size.X + hero.Size.X) / 2) - MathF.Abs(aside);
        if (missing > 0 && box.Corner.Y < hero.End.Y && hero.Corner.Y - hero.Size.Y < box.End.Y)
            words.Shift = new((aside < 0 ? -missing : missing) * words.Size.X / box.Size.X, 0);
    }
}
