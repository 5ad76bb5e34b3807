/*
 * Finds the lightning table's row for a mastery level and gathers its two delay columns into the
 * spell's one array.
 */
using Vantor.GameData;

namespace Vantor.Combat.Masteries;

/// <summary>The lightning spell at one mastery level.</summary>
public sealed record LightningRecord(
    int Level, int ManaCost, int Damage, int ExtraLightningDamage, float ExtraLightning1Delay, float ExtraLightning2Delay)
{
    static readonly Cached<LightningRecord[]> Rows = VantorGameData.Table<LightningRecord>("masteries - lightning");

    public static LightningMastery MasteryFromCSV(int level)
    {
        LightningRecord spell = Rows.Value.Single(row => row.Level == level);
        // A delay of 0 is passed on too; it means no further strike.
        return new(spell.ManaCost, spell.Damage, spell.ExtraLightningDamage, [spell.ExtraLightning1Delay, spell.ExtraLightning2Delay]);
    }
}
