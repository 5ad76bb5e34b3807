namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>A group of enemies, counted by their ids.</summary>
public readonly record struct EnemyEncounterSpec(IReadOnlyDictionary<string, int>? Enemies, bool SleepUntilActivation, string? Formation)
    : IEncounterSpec
{
    public override string ToString() =>
        $"{string.Join(" + ", Enemies?.Select(enemy => $"{enemy.Value}x {enemy.Key}") ?? [])}, asleep: {SleepUntilActivation}";
}
