/*
 * Turns a text id into tooltip words each time the base class asks for them, so numbers are those
 * of that moment. An id without a case of its own goes straight to the text table, while four
 * others have a value of the current hero filled in. The text for the experience bar is built from
 * the records of two neighbouring levels.
 */
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero;

namespace Vantor.Interface.Widgets;

/// <summary>Gives its element a tooltip from the table of texts. Some of these tell the hero's present values.</summary>
public sealed class TooltipTrigger : TextTooltip
{
    public TooltipTrigger() => Words = () => GetText(TextId);

    public string TextId { get; set; } = "";

    static CharacterData Hero => PlayerState.CharacterData;

    public static string GetText(string id) => id switch
    {
        "TooltipXPBar" => NextLevelText(id),
        "TooltipQuestGoal" => Filled(id, Hero.CurrentDungeonQuest?.Info.MissionText),
        "TooltipDamageBuff" => Filled(id, DamageRange(Hero.GetCombatSpec(isPetAlive: true))),
        "TooltipAttackSpeedBuff" => Filled(id, $"{Hero.GetHitsPerSecond():F2}"),
        _ => TextEntryRecord.GetTextForId(id),
    };

    static string Filled(string id, object? value) => string.Format(TextEntryRecord.GetTextForId(id), value);

    static string DamageRange(CombatSpec spec) => $"{spec.MinDamage}-{spec.MaxDamage}";

    static string NextLevelText(string id)
    {
        // This changes the hero as a side effect of asking for the text, and comes before the
        // early return so that it happens at the last level too.
        Hero.MarkXpTooltipSeen();
        if (Hero.XpLevel == XpLevelRecord.LastLevel)
            return "You have reached the highest level.";
        XpLevelRecord present = XpLevelRecord.GetLevel(Hero.XpLevel), next = XpLevelRecord.GetLevel(Hero.XpLevel + 1);
        // A gain of null, zero or less fails the comparison and gets no line.
        IEnumerable<string> gains = Gains(present, next).Where(gain => gain.Amount > 0).Select(gain => Filled(gain.TextId, gain.Amount));
        return string.Concat(gains.Prepend(Filled(id, present.XpForLevel - Hero.XpWithinLevel)).Select(line => line + "\n"));
    }

    // Health and mana are those of the next level, but points are paid by the level that is left.
    static (string TextId, int? Amount)[] Gains(XpLevelRecord left, XpLevelRecord reached) =>
    [
        ("TooltipLevelUpHealth", reached.Health - left.Health),
        ("TooltipLevelUpMana", reached.Mana - left.Mana),
        ("TooltipLevelUpCombatMastery", left.WeaponMastery),
        ("TooltipLevelUpSpellMastery", left.SpellMastery),
        ("TooltipLevelUpSkillMastery", left.SkillPoints),
    ];
}
