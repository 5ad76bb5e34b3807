namespace Vantor.GameData.Tuning;

/// <summary>How an enemy's health bar runs, and how he sinks into the ground when defeated.</summary>
public sealed record EnemyTweakable : ScriptableSingleton<EnemyTweakable>
{
    public float HealthBarChangeSpeed { get; init; }
    public float PreBurialDelay { get; init; }
    public float BurialDuration { get; init; }
    public float BurialDepth { get; init; }
}
