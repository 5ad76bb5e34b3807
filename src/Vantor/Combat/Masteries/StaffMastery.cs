using CorvaneCore.FixedPoint;

namespace Vantor.Combat.Masteries;

/// <summary>Quick bolts, one that splashes over the whole group, and one that gives mana back.</summary>
public sealed record StaffMastery(int Level) : WeaponMastery(Level)
{
    static readonly Fp32 Haste = Fp32.Fraction(3, 10);
    static readonly Fp32 Splash = Fp32.Fraction(1, 4);

    internal override string WeaponName => "staff";

    internal override Strike? StrikeAt(int step) => step switch
    {
        0 => new() { CooldownReduction = Level >= 2 ? Haste : 0 },
        2 => new() { AreaShare = Splash, CooldownReduction = Level >= 4 ? Haste : 0 },
        4 => new() { Mana = 1 },
        1 or 3 => new Strike(),
        _ => null,
    };
}
