/*
 * Holds the debug switches of a fight and works out two of the rules they bend: what a spell costs
 * and what a weapon's hit does. ManaCostOf and BendDamage compute from the switches without
 * changing them, while the First Strike and Affix values are just held here for callers to read.
 * BendDamage needs two sets of options, its own for the attacker and a second for the defender,
 * and takes a different modifier from each.
 */
using System.ComponentModel;
using Vantor.Combat.Masteries;

namespace Vantor.Combat;

/// <summary>Development switches that bend the rules for the hero's side. As they start, they change nothing.</summary>
public sealed class SimulationDebugOptions
{
    /// <summary>
    /// Looked up through Game.Current at each read, so it follows whichever game is current.
    /// </summary>
    public static SimulationDebugOptions Instance => Game.Current.State<SimulationDebugOptions>();

    /// <summary>
    /// BendDamage reads this from the defender, and it brings a hit to 0 only if neither Max nor
    /// One applies.
    /// </summary>
    [Category("Simulation"), DisplayName("Invulnerability")]
    public bool HasInfiniteHealth { get; set; }

    [Category("Simulation"), DisplayName("Infinite Mana")]
    public bool HasInfiniteMana { get; set; }

    [Category("Simulation"), DisplayName("Always LootEffects")]
    public bool ForceAlwaysLoot { get; set; }

    [Category("Simulation"), DisplayName("Basic Attack Damage Modifier")]
    public AttackDamageModifier BasicAttackDamageModifier { get; set; } = AttackDamageModifier.Normal;

    /// <summary>
    /// Counts when these are the defender's options, whereas BasicAttackDamageModifier counts when
    /// they are the attacker's.
    /// </summary>
    [Category("Simulation"), DisplayName("Enemy Attack Damage Modifier")]
    public AttackDamageModifier EnemyAttackDamageModifier { get; set; } = AttackDamageModifier.Normal;

    [Category("First Strike"), DisplayName("Always First Strike")]
    public bool IsAlwaysFirstStrike { get; set; }

    [Category("First Strike"), DisplayName("All Stun Enabled")]
    public bool IsFirstStrikeAllStunEnabled { get; set; }

    [Category("First Strike"), DisplayName("All Stun Duration")]
    public float FirstStrikeAllStunDuration { get; set; }

    [Category("First Strike"), DisplayName("Area Damage Enabled")]
    public bool IsFirstStrikeAreaDamageEnabled { get; set; }

    [Category("First Strike"), DisplayName("Area Damage Amount")]
    public int FirstStrikeAreaDamage { get; set; }

    [Category("First Strike"), DisplayName("Damage Bonus Enabled")]
    public bool IsFirstStrikeDamageBonusEnabled { get; set; }

    [Category("First Strike"), DisplayName("Damage Bonus")]
    public int FirstStrikeDamageBonus { get; set; }

    [Category("First Strike"), DisplayName("Poison Enabled")]
    public bool IsFirstStrikePoisonEnabled { get; set; }

    /// <summary>
    /// An amount despite its prefix; IsFirstStrikePoisonEnabled is the switch.
    /// </summary>
    [Category("First Strike"), DisplayName("Poison Damage")]
    public int IsFirstStrikePoisonDamage { get; set; }

    [Category("Affix"), DisplayName("Critical Hit Enabled")]
    public bool IsCriticalHitEnabled { get; set; }

    [Category("Affix"), DisplayName("Lightning Attack Enabled")]
    public bool IsLightningAttackEnabled { get; set; }

    [Category("Affix"), DisplayName("Lightning Attack Damage")]
    public int LightningAttackDamage { get; set; }

    [Category("Affix"), DisplayName("Attack Stun Enabled")]
    public bool IsAttackStunEnabled { get; set; }

    [Category("Affix"), DisplayName("Health Per Hit Enabled")]
    public bool IsHealthPerHitEnabled { get; set; }

    [Category("Affix"), DisplayName("Health Per Hit")]
    public int HealthPerHit { get; set; }

    [Category("Affix"), DisplayName("Mana Per Hit Enabled")]
    public bool IsManaPerHitEnabled { get; set; }

    [Category("Affix"), DisplayName("Dodge Enabled")]
    public bool IsDodgeEnabled { get; set; }

    [Category("Affix"), DisplayName("Lightning Defense")]
    public bool IsLightningDefenseEnabled { get; set; }

    [Category("Affix"), DisplayName("Lightning Defense Damage")]
    public int LightningDefenseDamage { get; set; }

    public int ManaCostOf(SpellMastery spell) => HasInfiniteMana ? 0 : spell.ManaCost;

    /// <summary>What these switches, the attacker's, and those of the defender make of a weapon's hit.</summary>
    internal int BendDamage(int damage, SimulationDebugOptions defender)
    {
        // The first match wins, which ranks the modifiers Max, One, Zero. With One on the attacker
        // and Zero on the defender, a hit of 40 becomes 1; with Normal on both and no
        // invulnerability it stays 40. Max gives the largest int, so adding to the result would
        // overflow.
        return Either(AttackDamageModifier.Max) ? int.MaxValue
            : Either(AttackDamageModifier.One) ? 1
            : Either(AttackDamageModifier.Zero) || defender.HasInfiniteHealth ? 0
            : damage;

        // One side's modifier is enough; the attacker's own EnemyAttackDamageModifier plays no
        // part.
        bool Either(AttackDamageModifier modifier) => BasicAttackDamageModifier == modifier || defender.EnemyAttackDamageModifier == modifier;
    }
}
