namespace Vantor.GameData;

/// <summary>How the number of enemies in a fight scales its difficulty and each one's chance of loot.</summary>
public sealed record EnemyDifficultyRecord(int EnemyCount, float DifficultyMultiplier, float LootChanceMultiplier)
{
    static readonly Cached<EnemyDifficultyRecord[]> Rows = VantorGameData.Table<EnemyDifficultyRecord>("enemy_difficulty_multipliers - main");

    public static EnemyDifficultyRecord[] FromCSV() => Rows.Value;
}
