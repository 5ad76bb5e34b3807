/*
 * Supplies the icon names of masteries and the two numbers of a bow master's arrow. Code reads
 * them through the inherited Instance, which holds one set for each game and takes the shipped
 * values on first use. The two lookup methods turn a mastery or its category into one of these
 * names; they hold no state and only pick among the properties.
 */
namespace Vantor.GameData.Tuning;

/// <summary>The icons of the masteries, and what a master's arrow does.</summary>
public sealed record MasteryTweakable : ScriptableSingleton<MasteryTweakable>
{
    public float BowPushbackDistance { get; init; }
    public float BowMasteryStunDuration { get; init; }

    public string WeaponMasteryIcon { get; init; } = "";
    public string SpellMasteryIcon { get; init; } = "";
    public string SkillMateryIcon { get; init; } = "";

    public string IconMasterySword { get; init; } = "";
    public string IconMasteryBow { get; init; } = "";
    public string IconMasteryStaff { get; init; } = "";
    public string IconMasteryFireball { get; init; } = "";
    public string IconMasteryLightning { get; init; } = "";
    public string IconMasteryHeal { get; init; } = "";
    public string IconMasteryInvisibility { get; init; } = "";
    public string IconMasteryLockPick { get; init; } = "";
    public string IconMasteryToxicology { get; init; } = "";
    public string IconMasteryBash { get; init; } = "";

    /// <summary>
    /// Each mastery has an arm of its own, so a new MasteryType needs both a property and an arm
    /// here, or the call throws. A property that was left unset doesn't throw: its empty string is
    /// returned as it is.
    /// </summary>
    public string GetMasteryIcon(MasteryType mastery) => mastery switch
    {
        MasteryType.Sword => IconMasterySword,
        MasteryType.Bow => IconMasteryBow,
        MasteryType.Staff => IconMasteryStaff,
        MasteryType.Fireball => IconMasteryFireball,
        MasteryType.Lightning => IconMasteryLightning,
        MasteryType.Invisibility => IconMasteryInvisibility,
        MasteryType.Heal => IconMasteryHeal,
        MasteryType.Bash => IconMasteryBash,
        MasteryType.Lockpick => IconMasteryLockPick,
        MasteryType.Toxicology => IconMasteryToxicology,
        _ => throw new NotImplementedException($"No icon for mastery type {mastery}"),
    };

    /// <summary>
    /// Gives the icon of a whole group, such as SpellMasteryIcon for Spell, while GetMasteryIcon
    /// gives that of a single mastery like Fireball.
    /// </summary>
    public string GetIconForCategory(MasteryCategory category) => category switch
    {
        MasteryCategory.Weapon => WeaponMasteryIcon,
        MasteryCategory.Spell => SpellMasteryIcon,
        MasteryCategory.Skill => SkillMateryIcon,
        _ => throw new NotImplementedException($"No icon for mastery category {category}"),
    };
}
