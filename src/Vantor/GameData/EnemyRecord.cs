namespace Vantor.GameData;

/// <summary>One kind of enemy at one power level.</summary>
/// <param name="ProgressType">What a victory over it counts as for the challenges.</param>
/// <param name="DifficultyValue">Its share in the difficulty of a group.</param>
/// <param name="MaxInitialAttackCooldown">The longest wait, in seconds, before its first attack.</param>
public sealed record EnemyRecord(
    string Id, string GroupId, string ProgressType, string VisualAssetName, float LootDropMultiplier, int PowerLevel,
    int DamageMin, int DamageMax, int HealthMax, float MovementSpeed, float AttackCooldown, float BodySize, float AttackRange,
    int DifficultyValue, int CountPerEncounterMin, int CountPerEncounterMax, float MaxInitialAttackCooldown, bool IsProjectileAttack,
    EnemyRecord.EnemyFunction? BattleFunction, string Name, string PortraitName, string Description)
{
    static readonly Cached<EnemyRecord[]> Rows = VantorGameData.Table<EnemyRecord>("enemies - main");

    // Level generation asks for ids in its innermost loops.
    static readonly Cached<Dictionary<string, EnemyRecord>> ById =
        new(() => FromCSV().DistinctBy(enemy => enemy.Id).ToDictionary(enemy => enemy.Id));

    /// <summary>The role in a group of mixed kinds.</summary>
    public enum EnemyFunction { Assault, Ranged, Tank }

    public static EnemyRecord[] FromCSV() => Rows.Value;

    public static EnemyRecord GetDefinitionForId(string id) =>
        ById.Value.GetValueOrDefault(id) ?? throw new InvalidOperationException($"There is no enemy '{id}'.");

    public static EnemyRecord[] GetEnemiesForGroup(string groupId) => Array.FindAll(FromCSV(), enemy => enemy.GroupId == groupId);
}
