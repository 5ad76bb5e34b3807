using Vantor.Hero.Items;

namespace Vantor.Model;

/// <summary>The numbers of a weapon of the older model.</summary>
public abstract record WeaponDefinition(
    int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ItemDefinition(PowerLevel, Cost, ScrapReward, AffixesSpec, (AffixFlags)AffixGroups.OnWeapons);
