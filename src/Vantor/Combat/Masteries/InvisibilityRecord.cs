/*
 * Builds the invisibility spell for a mastery level from its table row, passing on only cost and
 * duration.
 */
using Vantor.GameData;

namespace Vantor.Combat.Masteries;

/// <summary>The invisibility spell at one mastery level.</summary>
public sealed record InvisibilityRecord(int Level, int ManaCost, float Duration)
{
    static readonly Cached<InvisibilityRecord[]> Rows = VantorGameData.Table<InvisibilityRecord>("masteries - invisibility");

    public static InvisibilityMastery MasteryFromCSV(int level)
    {
        // Levels must be unique in the table, or Single throws.
        InvisibilityRecord spell = Rows.Value.Single(row => row.Level == level);
        return new(spell.ManaCost, spell.Duration);
    }
}
