namespace Vantor.Model;

/// <summary>The numbers of a staff of the older model.</summary>
public sealed record StaffDefinition(
    int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : WeaponDefinition(MinDamage, MaxDamage, AttackRange, AttackCooldown, PowerLevel, Cost, ScrapReward, AffixesSpec);
