namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>A gate. Its story says which key and which skills open it; a difficulty of 0 keeps the story's own.</summary>
public readonly record struct GateEncounterSpec(
    string Story,
    string? TemplateName = null,
    int OverrideSkillCheckDifficultyLockPick = 0,
    int OverrideSkillCheckDifficultyBash = 0,
    bool? OverrideLockPickDisabled = null,
    bool? OverrideBashDisabled = null) : IEncounterSpec
{
    public override string ToString() => $"Gate '{Story}'";
}
