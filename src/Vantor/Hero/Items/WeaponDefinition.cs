using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>A row of a weapon sheet. The cooldown is the seconds between two attacks.</summary>
public abstract record WeaponDefinition(
    int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, AffixGroups.OnWeapons);
