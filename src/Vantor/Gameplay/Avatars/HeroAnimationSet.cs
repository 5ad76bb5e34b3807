namespace Vantor.Gameplay.Avatars;

/// <summary>The clips in which the hero's ways of fighting differ, and what his weapon sounds like.</summary>
/// <param name="FifthStrike">The clip for the last step of a weapon's mastery, if it has its own.</param>
public sealed record HeroAnimationSet(string Attack, string Sound, string? FifthStrike = null)
{
    public static HeroAnimationSet Sword { get; } = new("AttackSword", "sword_swing");

    /// <summary>The fifth strike looses an arrow for each of its three targets.</summary>
    public static HeroAnimationSet Bow { get; } = new("AttackBow", "bow", FifthStrike: "AttackBowThree");

    public static HeroAnimationSet Staff { get; } = new("AttackStaff", "bolt");

    public string ClipFor(int masteryStep) => masteryStep == 4 ? FifthStrike ?? Attack : Attack;
}
