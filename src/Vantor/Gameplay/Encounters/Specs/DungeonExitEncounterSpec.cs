namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>The exit portal, and the task that it wants done before it opens.</summary>
public readonly record struct DungeonExitEncounterSpec(
    string? TemplateName,
    int RequiredAmount,
    string? RequiredItem,
    bool RequireKillAllEnemies,
    bool RequireKillMonsterType) : IEncounterSpec
{
    public override string ToString() => $"Exit '{TemplateName}'";
}
