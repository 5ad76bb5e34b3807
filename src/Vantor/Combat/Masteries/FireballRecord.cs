/*
 * Looks up the fireball's row for one level in a game data table and turns it into the spell a
 * fight uses.
 */
using Vantor.GameData;

namespace Vantor.Combat.Masteries;

/// <summary>The fireball at one mastery level.</summary>
public sealed record FireballRecord(int Level, int ManaCost, int Damage, int DotDamage, float DotDuration)
{
    static readonly Cached<FireballRecord[]> Rows = VantorGameData.Table<FireballRecord>("masteries - fireball");

    public static FireballMastery MasteryFromCSV(int level)
    {
        // Single throws unless exactly one row has this level.
        FireballRecord spell = Rows.Value.Single(row => row.Level == level);
        return new(spell.ManaCost, spell.Damage, spell.DotDamage, spell.DotDuration);
    }
}
