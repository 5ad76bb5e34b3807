using System.Text.Json.Serialization;

namespace Vantor.LevelGenerator;

/// <summary>The enemies of a level as its file spells them.</summary>
public sealed record EnemyMappingDAO([property: JsonPropertyName("enemiesInLevel")] Dictionary<string, EnemyGroup>? EnemiesInLevel)
{
    public static EnemyMappingDAO FromMapping(EnemyMapping enemies) => new(enemies.GetFullMapping());
}
