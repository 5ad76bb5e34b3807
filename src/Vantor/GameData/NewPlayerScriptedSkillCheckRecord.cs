namespace Vantor.GameData;

/// <summary>The outcome of one of a new hero's first skill checks.</summary>
/// <param name="SkillCheckNumber">Which check of its kind, counted from 1.</param>
/// <param name="ForcedResult">1 succeeds, 0 fails; anything else is rolled.</param>
public abstract record NewPlayerScriptedSkillCheckRecord(int SkillCheckNumber, int? ForcedResult)
{
    static readonly Cached<NewPlayerScriptedSkillCheckRecord[]> Rows = new(() =>
    [
        .. VantorGameData.GetRecordsAsArray<NewPlayerScriptedToxicologyCheckRecord>("new_player_scripted_rolls - toxicology skillchecks"),
        .. VantorGameData.GetRecordsAsArray<NewPlayerScriptedLockPickCheckRecord>("new_player_scripted_rolls - lockpick skillchecks"),
        .. VantorGameData.GetRecordsAsArray<NewPlayerScriptedForceDoorCheckRecord>("new_player_scripted_rolls - forcedoor skillchecks"),
    ]);

    public static NewPlayerScriptedSkillCheckRecord[] FromCSV() => Rows.Value;

    /// <summary>Whether the check succeeds; null when it is left to the roll.</summary>
    public static bool? GetScriptedSkillCheckResult<T>(int checkNumber) where T : NewPlayerScriptedSkillCheckRecord =>
        FromCSV().OfType<T>().FirstOrDefault(check => check.SkillCheckNumber == checkNumber)?.ForcedResult switch
        {
            1 => true,
            0 => false,
            _ => null,
        };
}
