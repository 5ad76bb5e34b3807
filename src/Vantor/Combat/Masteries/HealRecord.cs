/*
 * Turns the healing table's row for one mastery level into a HealMastery, leaving the level
 * behind.
 */
using Vantor.GameData;

namespace Vantor.Combat.Masteries;

/// <summary>The healing spell at one mastery level.</summary>
public sealed record HealRecord(int Level, int ManaCost, int HealAmount)
{
    static readonly Cached<HealRecord[]> Rows = VantorGameData.Table<HealRecord>("masteries - heal");

    public static HealMastery MasteryFromCSV(int level)
    {
        // A missing or doubled level throws here.
        HealRecord spell = Rows.Value.Single(row => row.Level == level);
        return new(spell.ManaCost, spell.HealAmount);
    }
}
