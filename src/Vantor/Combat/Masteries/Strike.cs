using CorvaneCore.FixedPoint;

namespace Vantor.Combat.Masteries;

/// <summary>What one step of a weapon's cycle adds to a plain attack.</summary>
readonly record struct Strike
{
    /// <summary>Added to the damage multiplier of 1.</summary>
    public Fp32 ExtraDamage { get; init; }

    /// <summary>The share taken off the next cooldown if the target survives.</summary>
    public Fp32 CooldownReduction { get; init; }

    /// <summary>The share of the hit that every other living enemy takes.</summary>
    public Fp32 AreaShare { get; init; }

    public float? StunSeconds { get; init; }
    public int ExtraShots { get; init; }
    public int Mana { get; init; }
}
