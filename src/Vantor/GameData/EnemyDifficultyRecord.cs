namespace Vantor.GameData;

/// <summary>How the number of enemies in a fight scales its difficulty and each one's chance of loot.</summary>
public sealed record EnemyDifficultyRecord(int EnemyCount, float DifficultyMultiplier, float LootChanceMultiplier)
{
    static readonly Cached<EnemyDifficultyRecord[]> Rows = VantorGameData.Table<EnemyDifficultyRecord>("enemy_difficulty_multipliers - main");

    public static EnemyDifficultyRecord[] FromCSV() => Rows.Value;

    /// <summary>How hard a group is: the mean difficulty of its enemies, times the factor for their number.</summary>
    public static int OfGroup(IEnumerable<KeyValuePair<string, int>> countsById)
    {
        (float sum, int number) = (0, 0);
        foreach ((string id, int count) in countsById)
        {
            sum += count * EnemyRecord.GetDefinitionForId(id).DifficultyValue;
            number += count;
        }
        return OfGroup(number > 0 ? sum / number : 0, number);
    }

    public static int OfGroup(float meanDifficulty, int count) =>
        count == 0 ? 0 : (int)(Rows.Value.First(row => row.EnemyCount == count).DifficultyMultiplier * meanDifficulty);
}
