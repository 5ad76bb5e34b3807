namespace Vantor.Combat.Masteries;

/// <summary>Heals the caster, also beyond full health.</summary>
public sealed record HealMastery(int ManaCost, int HealAmount) : SpellMastery("Heal", ManaCost);
