/*
 * Rates a weapon by its average damage per second, which becomes the BaseValue of Item: damage of
 * 10 to 20 with a cooldown of 1.5 gives 30 / 3 = 10.
 */
using Vantor.Hero.Items;

namespace Vantor.Model;

/// <summary>A weapon of the older model.</summary>
public abstract class Weapon(ItemType kind, WeaponDefinition definition, AffixFlags affixFlags)
    : Item(kind, definition, affixFlags, (definition.MinDamage + definition.MaxDamage) / (2 * definition.AttackCooldown))
{
    public int MinDamage { get; } = definition.MinDamage;
    public int MaxDamage { get; } = definition.MaxDamage;
    public float AttackRange { get; } = definition.AttackRange;
    public float AttackCooldown { get; } = definition.AttackCooldown;
    public string PrefabName => Kind.PrefabName(Rarity);
}
