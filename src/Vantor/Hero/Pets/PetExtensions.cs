/*
 * Builds the rich text for a pet's skill and passive effect, either as a whole description or as
 * the gains of a level. Descriptions pass through Figures, which pairs each number's text with
 * whether it is better, and Fill, which puts the texts into the template of the visual record.
 * Level-up texts pass through Gains and Gain, which give a line only for a number that has grown.
 * Figures and Gains both choose by the types of the two objects compared, so a new species needs
 * its cases in each.
 */
using CorvaneCore.Logging;
using Vantor.Combat.Pets;

namespace Vantor.Hero.Pets;

/// <summary>The rich texts that say what a pet can do, and what another level adds.</summary>
public static class PetExtensions
{
    /// <summary>
    /// Gain puts the formatted difference into {0}. The stun text has its unit written here, while
    /// attack speed gets its percent sign from Gains.
    /// </summary>
    const string IncreaseMinDamage = "+{0} min damage<sprite name=\"Attack\">";
    const string IncreaseMaxDamage = "+{0} max damage<sprite name=\"Attack\">";
    const string IncreaseMinHeal = "+{0} min healing<sprite name=\"AddHealth\">";
    const string IncreaseMaxHeal = "+{0} max healing<sprite name=\"AddHealth\">";
    const string IncreaseAttackSpeed = "+{0} attack speed<sprite name=\"AttackSpeed\">";
    const string IncreaseStunDuration = "+{0}seconds<sprite name=\"Stun\">";
    const string IncreaseHealth = "+{0} health<sprite name=\"Health\">";
    const string IncreaseDamage = "+{0} damage<sprite name=\"Attack\">";
    const string Arrow = "<sprite name=\"Arrow\"><color=#aadf71>";

    /// <summary>What a tiger adds to the hero's attack speed, as a fraction.</summary>
    public static float GetAttackSpeedBonus(this Pet? pet) => pet?.Affix is TigerPetAffix tiger ? tiger.AttackSpeedBonus * 0.01f : 0;

    /// <summary>Numbers that are better than those of <paramref name="actionToCompare"/> are coloured.</summary>
    public static string GetActiveDescription(this Pet pet, Colour numbersColor, PetAction? actionToCompare = null) =>
        Fill(pet.VisualRecord.ActiveDescription, numbersColor, Figures(pet.Action, actionToCompare ?? pet.Action));

    /// <summary>Numbers that are better than those of <paramref name="affixToCompare"/> are coloured.</summary>
    public static string GetPassiveDescription(this Pet pet, Colour numbersColor, PetAffix? affixToCompare = null) =>
        Fill(pet.VisualRecord.PassiveDescription, numbersColor, Figures(pet.Affix, affixToCompare ?? pet.Affix));

    /// <summary>The experience to gain and all that it brings. <paramref name="pet"/> is a preview of the level to reach.</summary>
    /// <param name="missingXp">What the real pet still lacks; without it the text names what the preview lacks.</param>
    public static string GetLevelUpText(this Pet pet, PetAction actionOld, PetAffix affixOld, int? missingXp = null)
    {
        // Gains would throw for two different species. Checking first turns that into a log entry
        // and an empty text; the two shorter level-up methods have no such check and do throw.
        if (actionOld.GetType() != pet.Action.GetType() || affixOld.GetType() != pet.Affix.GetType())
        {
            LogManager.GetLogger<Pet>().LogError("Type mismatch trying to get level up text: "
                + $"{actionOld.GetType()} vs {pet.Action.GetType()}, {affixOld.GetType()} vs {pet.Affix.GetType()}");
            return "";
        }
        // The subtraction binds tighter than ??, so a given missingXp is shown as it is: 40 gives
        // 40, while null with 30 of 100 gives 70. Each skill line ends with its own line break, so
        // that the passive lines start on a new one.
        return $"Gain {missingXp ?? pet.XpToNextLevel - pet.Xp}<sprite name=\"XP_Pet\"> to level up\n"
            + string.Concat(Gains(pet.Action, actionOld).Select(line => Arrow + line + '\n'))
            + string.Join('\n', Gains(pet.Affix, affixOld).Select(line => Arrow + line));
    }

    /// <summary>A line for each number of the skill that has grown.</summary>
    public static string GetActiveLevelUpText(this Pet pet, PetAction actionOld) => string.Join('\n', Gains(pet.Action, actionOld));

    /// <summary>A line for each number of the passive effect that has grown.</summary>
    public static string GetPassiveLevelUpText(this Pet pet, PetAffix affixOld) => string.Join('\n', Gains(pet.Affix, affixOld));

    /// <summary>
    /// The order of the figures is a contract with the description templates: for a tiger's skill
    /// {0} is the health and {1} the damage range. A template that asks for a higher index makes
    /// string.Format throw. An object compared with itself has nothing better, so its text stays
    /// uncoloured.
    /// </summary>
    static (string Text, bool IsBetter)[] Figures(object present, object compared) => (present, compared) switch
    {
        (TigerPetAction now, TigerPetAction old) =>
            [More(now.MaxHealth, old.MaxHealth), Range(now.MinDamage, now.MaxDamage, old.MinDamage, old.MaxDamage)],
        (DragonPetAction now, DragonPetAction old) => [More(now.ActiveDuration, old.ActiveDuration)],
        (PhoenixPetAction now, PhoenixPetAction old) => [More(now.ActiveDamage, old.ActiveDamage), More(now.ActiveUsageCap, old.ActiveUsageCap)],
        (TigerPetAffix now, TigerPetAffix old) => [($"{now.AttackSpeedBonus}%", now.AttackSpeedBonus > old.AttackSpeedBonus)],
        (DragonPetAffix now, DragonPetAffix old) =>
            [Range(now.MinDamage, now.MaxDamage, old.MinDamage, old.MaxDamage), Sooner(now.PassiveCooldown, old.PassiveCooldown)],
        (PhoenixPetAffix now, PhoenixPetAffix old) =>
            [Range(now.MinHeal, now.MaxHeal, old.MinHeal, old.MaxHeal), Sooner(now.PassiveCooldown, old.PassiveCooldown)],
        _ => throw OtherSpecies(present, compared),
    };

    /// <summary>
    /// Whole numbers arrive here as floats too, which hold them exactly up to 16,777,216.
    /// </summary>
    static (string, bool) More(float now, float old) => ($"{now}", now > old);

    /// <summary>
    /// For cooldowns less is better: 8 against a former 10 is coloured, an equal one isn't.
    /// </summary>
    static (string, bool) Sooner(float now, float old) => ($"{now}", now < old);

    /// <summary>
    /// One raised end is enough to colour the whole range, as with 5-9 after 5-8.
    /// </summary>
    static (string, bool) Range(int min, int max, int oldMin, int oldMax) => ($"{min}-{max}", min > oldMin || max > oldMax);

    static string Fill(string template, Colour colour, (string Text, bool IsBetter)[] figures)
    {
        // X2 pads each channel to two hex digits, which the tag needs: 255, 128, 0 becomes
        // #FF8000.
        string tag = $"<color=#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}>";
        return string.Format(template, [.. figures.Select(figure => figure.IsBetter ? $"{tag}{figure.Text}</color>" : figure.Text)]);
    }

    /// <summary>
    /// Cooldowns have no line here, because Gain reports only growth and they improve by shrinking.
    /// The lines appear in the order listed.
    /// </summary>
    static string[] Gains(object present, object former) => (present, former) switch
    {
        (TigerPetAction now, TigerPetAction old) =>
        [
            .. Gain(IncreaseHealth, now.MaxHealth, old.MaxHealth),
            .. Gain(IncreaseMinDamage, now.MinDamage, old.MinDamage),
            .. Gain(IncreaseMaxDamage, now.MaxDamage, old.MaxDamage),
        ],
        (DragonPetAction now, DragonPetAction old) => Gain(IncreaseStunDuration, now.ActiveDuration, old.ActiveDuration),
        (PhoenixPetAction now, PhoenixPetAction old) => Gain(IncreaseDamage, now.ActiveDamage, old.ActiveDamage),
        (TigerPetAffix now, TigerPetAffix old) => Gain(IncreaseAttackSpeed, now.AttackSpeedBonus, old.AttackSpeedBonus, unit: "%"),
        (DragonPetAffix now, DragonPetAffix old) =>
            [.. Gain(IncreaseMinDamage, now.MinDamage, old.MinDamage), .. Gain(IncreaseMaxDamage, now.MaxDamage, old.MaxDamage)],
        (PhoenixPetAffix now, PhoenixPetAffix old) =>
            [.. Gain(IncreaseMinHeal, now.MinHeal, old.MinHeal), .. Gain(IncreaseMaxHeal, now.MaxHeal, old.MaxHeal)],
        _ => throw OtherSpecies(present, former),
    };

    /// <summary>Subtracts in decimals: in floats 3.2 - 3.1 would read 0.10000014.</summary>
    static string[] Gain(string template, float now, float old, string unit = "") =>
        now > old ? [string.Format(template, $"{(decimal)now - (decimal)old:0.####}{unit}")] : [];

    /// <summary>
    /// Returned, not thrown, so that the switches can use it in a throw expression.
    /// </summary>
    static InvalidCastException OtherSpecies(object present, object other) =>
        new($"A {present.GetType().Name} can't be compared with a {other.GetType().Name}.");
}
