using Vantor.Combat;

namespace Vantor.Hero.Items;

/// <summary>What the hero fights with.</summary>
public abstract class Weapon : Item
{
    readonly WeaponDefinition _definition;

    private protected Weapon(WeaponDefinition definition, AffixFlags affixFlags)
        : base(definition, affixFlags, (definition.MinDamage + definition.MaxDamage) / (2 * definition.AttackCooldown))
    {
        _definition = definition;
        PrefabName = Kind.PrefabName(Rarity);
    }

    public int MinDamage => _definition.MinDamage;
    public int MaxDamage => _definition.MaxDamage;
    public float AttackRange => _definition.AttackRange;
    public float AttackCooldown => _definition.AttackCooldown;

    /// <summary>The path of the template that puts the weapon into the hero's hand.</summary>
    public string PrefabName { get; }
}
