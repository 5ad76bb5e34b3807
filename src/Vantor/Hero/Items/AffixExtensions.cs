/*
 * Turns the affix flags of an item into lines for display. The flags are split into single ones,
 * and Describe matches each with an icon name and a sentence built from the numbers of the item's
 * definition. Those numbers pass through Red, which colours them and insists that they exist,
 * while numbers from AffixConstants stay plain. The lines are made lazily, so a missing value or
 * an unknown affix throws while the caller enumerates, not at the call.
 */
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using static Vantor.Combat.AffixConstants;

namespace Vantor.Hero.Items;

/// <summary>Says in words what an item's affixes do.</summary>
public static class AffixExtensions
{
    /// <summary>One line of rich text for each affix, with its icon in front.</summary>
    public static IEnumerable<string> GetAffixesDescriptions(this Item item) => item.AffixFlags.AsEnumerableFlags()
        .Select(affix => Describe(affix, item.Definition.AffixesSpec))
        .Select(line => $"<sprite name=\"{line.Icon}\" color=#005B12> {line.Text}");

    /// <summary>
    /// Expects exactly one flag: None or a combination matches no arm and throws, and so does a new
    /// affix until it gets an arm here. The icon is the sprite name that goes into the tag, and
    /// several affixes may share one, as HealthBonus and HealthPerHit do. The target counts of 3
    /// are part of the text and don't follow any constant.
    /// </summary>
    static (string Icon, string Text) Describe(AffixFlags affix, AffixesSpec values) => affix switch
    {
        AffixFlags.CriticalHit => ("Critical", $"{Red(values.CriticalHitChance)}% chance of damage x{CriticalDamageMultiplier}"),
        AffixFlags.FirstStrikePoison =>
            ("Poison", $"{Red(values.FirstStrikePoisonDamage)} damage over {FirstStrikePoisonDuration}s on First Strike to 3 enemies"),
        AffixFlags.AttackStun => ("Stun", $"{Red(values.AttackStunChance)}% chance to Stun the target for {AttackStunDuration}s"),
        AffixFlags.FirstStrikeDamageBonus => ("FirstStrike", $"+{Red(values.FirstStrikeDamageBonus)} damage on First Strike"),
        AffixFlags.HealthBonus => ("AddHealth", $"Health +{Red(values.HealthBonus)}"),
        AffixFlags.AttackSpeedBonus => ("AttackSpeed", $"Attack Speed +{Red(values.AttackSpeedBonus)}%"),
        AffixFlags.LightningAttack =>
            ("Lightning", $"{LightningAttackChance}% chance of {Red(values.LightningAttackDamage)} lightning damage to 3 targets"),
        AffixFlags.DamageBonus => ("Attack", $"+{Red(values.DamageBonus)} damage"),
        AffixFlags.HealthPerHit => ("AddHealth", $"{HealthPerHitChance}% chance to heal {Red(values.HealthPerHit)} per hit"),
        AffixFlags.Dodge => ("Dodge", $"{Red(values.DodgeChance)}% to Dodge attacks"),
        AffixFlags.LightningDefense =>
            ("Lightning", $"{LightningDefenseChance}% chance to deal {Red(values.LightningDefenseDamage)} lightning damage when hit"),
        AffixFlags.ManaPerHit => ("AddMana", $"{Red(values.ManaPerHitChance)}% chance to get {ManaPerHit} mana per hit"),
        AffixFlags.FirstStrikeAllStun =>
            ("Stun", $"{Red(values.FirstStrikeAllStunChance)}% chance to stun all enemies for {FirstStrikeAllStunDuration}s on First Strike"),
        AffixFlags.FirstStrikeAreaDamage =>
            ("Attack", $"{FirstStrikeAreaDamageChance}% chance to deal {Red(values.FirstStrikeAreaDamage)} area damage on First Strike"),
        AffixFlags.SwordDamageBonus => ("Sword", $"+{Red(values.SwordDamageBonus)} damage when using a Sword"),
        AffixFlags.BowDamageBonus => ("Bow", $"+{Red(values.BowDamageBonus)} damage when using a Bow"),
        AffixFlags.StaffDamageBonus => ("Staff", $"+{Red(values.StaffDamageBonus)} damage when using a Staff"),
        AffixFlags.SkillBonusLockpick => ("Lockpicking", $"+{Red(values.SkillBonusLockpick)} to Lockpick skill."),
        AffixFlags.SkillBonusBash => ("Bash", $"+{Red(values.SkillBonusBash)} to Bash skill."),
        AffixFlags.SkillBonusToxicology => ("Toxicology", $"+{Red(values.SkillBonusToxicology)} to Toxicology skill."),
        _ => throw new ArgumentOutOfRangeException(nameof(affix), affix, "The affix has no description."),
    };

    /// <summary>
    /// Null means that the definition lacks the number for an affix the item carries, and throws
    /// rather than show a gap in the sentence. Zero is a value and is shown. The number is
    /// formatted in the current culture, so a fraction may get a decimal comma.
    /// </summary>
    static string Red<T>(T? value) where T : struct => value.HasValue
        ? $"<color=red>{value}</color>"
        : throw new InvalidOperationException("The item's sheet has no value for its affix.");
}
