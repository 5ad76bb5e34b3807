using CorvaneCore.FixedPoint;

namespace Vantor.Combat.Masteries;

/// <summary>Aimed shots, one that stuns for some seconds, and a volley of three.</summary>
public sealed record BowMastery(int Level, float StunDuration) : WeaponMastery(Level)
{
    static readonly Fp32 AimedShot = Fp32.Fraction(3, 10);

    internal override string WeaponName => "bow";

    internal override Strike? StrikeAt(int step) => step switch
    {
        0 => new Strike(),
        1 or 3 => new() { ExtraDamage = AimedShot },
        2 => new() { StunSeconds = StunDuration },
        4 => new() { ExtraShots = 2 },
        _ => null,
    };
}
