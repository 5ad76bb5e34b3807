using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>A drum with the ten digits, seen through a window.</summary>
public sealed class Reel : Element
{
    const float OuterWidth = 186, OuterHeight = 228, Rim = 13;

    // Heights on the strip, which has 0 at its top, 9 at its foot, and repeats.
    const float DigitHeight = 0.1f, SeenHeight = DigitHeight * (OuterHeight - (2 * Rim)) / (OuterWidth - (2 * Rim));

    readonly Picture _strip = new() { Image = "pictures/reel_digits", Anchor = Anchor.Fill, Margin = Rim };

    public Reel(string name)
    {
        (Name, Width, Height) = (name, OuterWidth, OuterHeight);
        Children.Add(_strip);
        Children.Add(new Board("reel") { Anchor = Anchor.Fill });
    }

    /// <summary>The digit between its two pointers.</summary>
    public int Digit => (int)(Fraction(_strip.Source.Middle.Y) / DigitHeight);

    public void TurnAnywhere() => TurnTo(StaticRandom.Shared.NextSingle());

    /// <summary>Spins, slows down, and lands on a digit with a jolt. It hurries once <paramref name="skipCt"/> is cancelled.</summary>
    public async Task RollDigitAsync(float seconds, int result, CancellationToken skipCt, CancellationToken ct)
    {
        SkillCheckTweakable tuning = SkillCheckTweakable.Instance;
        float goal = (result + 0.5f) * DigitHeight;
        float way = float.Lerp(tuning.RouletteDigitRewindMin, tuning.RouletteDigitRewindMax, StaticRandom.Shared.NextSingle());
        await TimeSpan.FromSeconds(seconds)
            .OnUpdateSpeedUpAsync(t => TurnTo(goal - (way * (1 - Ease.Out(t)))), tuning.RouletteDigitSpeedupWhenSkipped, skipCt, ct);
        this.PlayMotion("ReelLanded").Drop();
    }

    static float Fraction(float value) => value - MathF.Floor(value);

    void TurnTo(float middle) => _strip.Source = new(new(0, Fraction(middle - (SeenHeight / 2))), new(1, SeenHeight));
}
