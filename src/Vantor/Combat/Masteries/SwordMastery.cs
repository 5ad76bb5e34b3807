/*
 * Gives each step of the sword's cycle, counted from 0, its bonus to the blow.
 */
using CorvaneCore.FixedPoint;

namespace Vantor.Combat.Masteries;

/// <summary>Quick strikes that lead up to heavy ones.</summary>
public sealed record SwordMastery(int Level) : WeaponMastery(Level)
{
    static readonly Fp32 Haste = Fp32.Fraction(1, 4);

    internal override string WeaponName => "sword";

    /// <summary>
    /// Level gates only the haste: at level 2, step 0 has it, while step 2 just hits for 1.5 times.
    /// </summary>
    internal override Strike? StrikeAt(int step) => step switch
    {
        0 => new() { CooldownReduction = Level >= 2 ? Haste : 0 },
        2 => new() { ExtraDamage = Fp32.Half, CooldownReduction = Level >= 4 ? Haste : 0 },
        4 => new() { ExtraDamage = Fp32.One },
        1 or 3 => new Strike(),
        _ => null,
    };
}
