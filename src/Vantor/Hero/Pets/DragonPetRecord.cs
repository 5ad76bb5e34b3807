/*
 * Feeds one row of dragon figures to the shared PetRecord base as a passive effect and a skill, so
 * that Pet needs no case of its own for levelling a dragon.
 */
using Vantor.Combat.Pets;
using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>A level of the dragon, which spits fire and stuns with its roar.</summary>
public sealed record DragonPetRecord(
    int PowerLevel, int XpToNextLevel, int MinDamage, int MaxDamage, float PassiveCooldown,
    int ActiveUsageCap, float ActiveDuration, float ActiveCooldown)
    : PetRecord(PowerLevel, XpToNextLevel, new DragonPetAffix(MinDamage, MaxDamage, PassiveCooldown),
        new DragonPetAction(ActiveUsageCap, ActiveDuration, ActiveCooldown))
{
    internal static readonly Cached<DragonPetRecord[]> Rows = VantorGameData.Table<DragonPetRecord>("pets - dragon");

    /// <summary>
    /// Throws for a level without a row, since the base lookup uses Single.
    /// </summary>
    public static DragonPetRecord FromCSV(int level) => (DragonPetRecord)Get(PetType.Dragon, level);
}
