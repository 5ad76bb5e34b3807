namespace Vantor.GameData;

/// <summary>A scripted outcome of analysing a fountain or a chest.</summary>
public sealed record NewPlayerScriptedToxicologyCheckRecord(int SkillCheckNumber, int? ForcedResult)
    : NewPlayerScriptedSkillCheckRecord(SkillCheckNumber, ForcedResult);
