namespace Vantor.Combat.Masteries;

/// <summary>Strikes one enemy, and once more after each delay above 0 seconds.</summary>
public sealed record LightningMastery(int ManaCost, int Damage, int ExtraLightningDamage, float[] ExtraLightningDelays)
    : SpellMastery("Lightning", ManaCost);
