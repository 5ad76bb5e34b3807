using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;

namespace Vantor.LevelGenerator;

/// <summary>Who fights together.</summary>
partial class EnemyResolver
{
    /// <summary>The most enemies that a formation has places for.</summary>
    const int LargestGroup = 10;

    /// <summary>Adds enemies as long as they stay within the target, preferring those of the hero's power. The group may stay empty.</summary>
    public static EnemyGroup PickEnemiesForDifficulty(
        float target, PowerLevelRecord powerLevel, IReadOnlyList<EnemyRecord[]> families, bool allowMultipleEnemies, Random random)
    {
        var group = new EnemyGroup(allowMultipleEnemies);
        (float factor, float exponent) = (Tuning.EnemyResolverDifficultySelectionMultiplier, Tuning.EnemyResolverDifficultySelectionExponent);
        while (GetPossibleAdditionToGroup(group, target, families, random) is { Count: > 0 } candidates)
        {
            List<int> levels = candidates.ConvertAll(candidate => candidate.Kind.PowerLevel);
            List<float> odds = levels.ConvertAll(level => 1 / (float)(1 + (Math.Pow(Math.Abs(powerLevel.PowerLevel - level), exponent) * factor)));
            Logger.LogDebug($"Props: {factor}, {exponent}, p_q:{powerLevel.PowerLevel}, "
                + $"p_e:({string.Join(',', levels)}) => odds: ({string.Join(',', odds)})");
            (EnemyRecord kind, int count) = candidates[odds.PickWeightedRandomIndex(random)];
            group.Add(kind.Id, count);
        }
        return group;
    }

    /// <summary>One more of a kind that is there, or the smallest number of a new kind.</summary>
    public static List<(EnemyRecord Kind, int Count)> GetPossibleAdditionToGroup(
        EnemyGroup group, float target, IReadOnlyList<EnemyRecord[]> families, Random random)
    {
        int room = group.Kinds.Select(kind => kind.CountPerEncounterMax).DefaultIfEmpty(LargestGroup).Max() - group.Count;
        if (room <= 0)
            return [];

        List<EnemyRecord[]> shuffled = [.. families];
        shuffled.Shuffle(random);
        return
        [
            .. from family in shuffled
               from kind in family
               let isThere = @group.Enemies.ContainsKey(kind.Id)
               where isThere
                   ? CanGrow(@group, kind, target)
                   : kind.CountPerEncounterMin < room && CanJoin(@group, kind, target) && Suits(kind, target)
               select (kind, isThere ? 1 : kind.CountPerEncounterMin),
        ];
    }

    static bool CanGrow(EnemyGroup group, EnemyRecord kind, float target)
    {
        int limit = IsTank(kind) && group.Enemies.Count > 1 ? 1 : kind.CountPerEncounterMax;
        return group.Enemies[kind.Id] < limit && (target < 0 || CalculateDifficulty(group.With(kind.Id, 1)) < target);
    }

    /// <summary>A group has two kinds at most, of different families and with different roles.</summary>
    static bool CanJoin(EnemyGroup group, EnemyRecord kind, float target)
    {
        if (group.Enemies.Count != 1)
            return group.Enemies.Count == 0;
        EnemyRecord member = group.Kinds.First();
        return member.GroupId != kind.GroupId
            && kind.BattleFunction is not null && kind.BattleFunction != member.BattleFunction && group.CanAddNewTypes()
            && !(IsTank(member) && group.Count > 1)
            && CalculateDifficulty(group.With(kind.Id, kind.CountPerEncounterMin)) <= target;
    }

    /// <summary>Whether the kind could make such a fight by itself.</summary>
    static bool Suits(EnemyRecord kind, float target) =>
        target <= Alone(kind, kind.CountPerEncounterMax)
        && (1 - Tuning.EnemySelectionMinimumDifficultyTolerance) * Alone(kind, kind.CountPerEncounterMin) < target;

    static int Alone(EnemyRecord kind, int count) => CalculateCorrectedDifficulty(kind.DifficultyValue, count);

    static bool IsTank(EnemyRecord kind) => kind.BattleFunction == EnemyRecord.EnemyFunction.Tank;
}
