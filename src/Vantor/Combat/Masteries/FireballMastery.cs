namespace Vantor.Combat.Masteries;

/// <summary>Hits every enemy, then burns each for a total spread over some seconds.</summary>
public sealed record FireballMastery(int ManaCost, int Damage, int DotDamage, float DotDuration) : SpellMastery("Fireball", ManaCost);
