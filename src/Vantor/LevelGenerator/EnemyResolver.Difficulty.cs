using Vantor.GameData;

namespace Vantor.LevelGenerator;

// PENDING(levels)
public sealed partial class EnemyResolver
{
    /// <summary>The mean difficulty of the enemies, times a factor for their number.</summary>
    public static int CalculateDifficulty(IEnumerable<KeyValuePair<string, int>> countsById)
    {
        (float sum, int number) = (0, 0);
        foreach ((string id, int count) in countsById)
        {
            sum += count * EnemyRecord.GetDefinitionForId(id).DifficultyValue;
            number += count;
        }
        return CalculateCorrectedDifficulty(number > 0 ? sum / number : 0, number);
    }

    public static int CalculateCorrectedDifficulty(float difficulty, int count) =>
        count == 0 ? 0 : (int)(EnemyDifficultyRecord.FromCSV().First(row => row.EnemyCount == count).DifficultyMultiplier * difficulty);
}
