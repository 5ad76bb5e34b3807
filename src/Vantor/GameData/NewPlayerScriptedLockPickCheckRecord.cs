namespace Vantor.GameData;

/// <summary>A scripted outcome of picking a lock.</summary>
public sealed record NewPlayerScriptedLockPickCheckRecord(int SkillCheckNumber, int? ForcedResult)
    : NewPlayerScriptedSkillCheckRecord(SkillCheckNumber, ForcedResult);
