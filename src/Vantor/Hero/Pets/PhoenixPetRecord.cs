/*
 * Feeds one row of phoenix figures to the shared PetRecord base as a passive healing effect and a
 * damaging skill, with the level and experience kept there.
 */
using Vantor.Combat.Pets;
using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>A level of the phoenix, which heals the hero and burns all enemies.</summary>
public sealed record PhoenixPetRecord(
    int PowerLevel, int XpToNextLevel, int MinHeal, int MaxHeal, float PassiveCooldown, int ActiveUsageCap, int ActiveDamage, float ActiveCooldown)
    : PetRecord(PowerLevel, XpToNextLevel, new PhoenixPetAffix(MinHeal, MaxHeal, PassiveCooldown),
        new PhoenixPetAction(ActiveUsageCap, ActiveDamage, ActiveCooldown))
{
    /// <summary>
    /// PetRecord.LevelsOf hands these out; Get needs exactly one row for each level.
    /// </summary>
    internal static readonly Cached<PhoenixPetRecord[]> Rows = VantorGameData.Table<PhoenixPetRecord>("pets - phoenix");

    public static PhoenixPetRecord FromCSV(int level) => (PhoenixPetRecord)Get(PetType.Phoenix, level);
}
