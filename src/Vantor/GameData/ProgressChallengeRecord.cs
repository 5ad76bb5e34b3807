namespace Vantor.GameData;

/// <summary>A challenge such as "Open 5 chests", with its reward.</summary>
/// <param name="Trophies">The count that unlocks it. Saves know the challenge by this number.</param>
/// <param name="Challenge">What is counted: "Enemy", a weapon, an event, or else the progress type of an enemy.</param>
/// <param name="DescriptionTemplate">"{0}" stands for the amount.</param>
public sealed record ProgressChallengeRecord(
    int Trophies, string Challenge, int Amount, int RewardXp, int? RewardReviveTokens, int? RewardQuestSpeedupTokens,
    int? RewardShopRefreshTokens, int? RewardDungeonEscapeTokens, int? RewardSkillRerollTokens, string DescriptionTemplate)
{
    static readonly Cached<ProgressChallengeRecord[]> Rows = VantorGameData.Table<ProgressChallengeRecord>("progress_challenges - main");

    public static ProgressChallengeRecord[] FromCSV() => Rows.Value;
}
