namespace Vantor.GameData;

/// <summary>A scripted outcome of forcing a door.</summary>
public sealed record NewPlayerScriptedForceDoorCheckRecord(int SkillCheckNumber, int? ForcedResult)
    : NewPlayerScriptedSkillCheckRecord(SkillCheckNumber, ForcedResult);
