namespace Vantor.Combat.Masteries;

/// <summary>The hero's training with the weapon in hand: a cycle of as many different strikes as it has levels.</summary>
public abstract record WeaponMastery(int Level)
{
    internal abstract string WeaponName { get; }

    /// <summary>What a step of the cycle adds to the attack, counted from 0; null beyond the strikes that the weapon knows.</summary>
    internal abstract Strike? StrikeAt(int step);
}
