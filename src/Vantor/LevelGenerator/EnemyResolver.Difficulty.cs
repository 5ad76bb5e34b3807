/*
 * Puts numbers on groups of enemies and on the level that holds them. The group overloads pass
 * their counts to EnemyDifficultyRecord.OfGroup, so target checks, growth and reported totals
 * share one measure. CalculateBudget starts from the quest's difficulty and adds the worth of
 * support items and altars; PopulateEnemies then divides the sum among the fights.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.LevelGenerator.Contents;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator;

/// <summary>How hard a group is, and how hard a level may be.</summary>
partial class EnemyResolver
{
    public static int CalculateDifficulty(EnemyGroup group) => CalculateDifficulty(group.Enemies);

    public static int CalculateDifficulty(IEnumerable<KeyValuePair<string, int>> countsById) => EnemyDifficultyRecord.OfGroup(countsById);

    public static int CalculateCorrectedDifficulty(float difficulty, int count) => EnemyDifficultyRecord.OfGroup(difficulty, count);

    public static int CalculateDifficultyTotal(IEnumerable<EnemyGroup> groups) => groups.Sum(CalculateDifficulty);

    /// <summary>A level that hands out more help holds stronger enemies. Help that is guarded doesn't count.</summary>
    static int CalculateBudget(LevelGraph graph, PowerLevelRecord power, EncounterSpecFactory encounters)
    {
        int budget = power.QuestDifficulty + SpecsOf<ResourceEncounterSpec>(SubNodeType.SupportItem).Sum(item =>
            Worth(Blessings.Health, item.Health) + Worth(Blessings.Mana, item.Mana)
            + Worth(Blessings.Damage, item.DamageBuff) + Worth(Blessings.AttackSpeed, item.AttackSpeedBuff));
        foreach (AltarEncounterSpec altar in SpecsOf<AltarEncounterSpec>(SubNodeType.Altar))
        {
            Logger.LogTrace($"difficulty before altar: {budget}");
            // Both blessings are added and halved as integers, so worths of 15 and 10 raise the
            // budget by 12.
            budget += (Worth(altar.LeftBlessingName, altar.LeftValue) + Worth(altar.RightBlessingName, altar.RightValie)) / 2;
            Logger.LogTrace($"difficulty after altar: {budget}");
        }
        return budget;

        IEnumerable<T> SpecsOf<T>(SubNodeType type) =>
            graph.AllNodes.SelectMany(node => node.SubNodes).Where(subNode => subNode.Type == type)
                .SelectMany(encounters.GetEncountersForNode).OfType<T>();

        // Health counts point for point and mana is multiplied, but a damage or speed buff adds a
        // flat amount whatever its size, and nothing at 0 or below. Other blessing names are worth
        // 0.
        int Worth(string blessing, int value) => blessing switch
        {
            Blessings.Health => value,
            Blessings.Mana => value * power.ManaDifficultyEffect,
            Blessings.Damage when value > 0 => power.DamageBuffDifficultyEffect,
            Blessings.AttackSpeed when value > 0 => power.AttackSpeedBuffDifficultyEffect,
            _ => 0,
        };
    }
}
