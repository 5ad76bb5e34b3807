using Vantor.GameData;

namespace Vantor.Bot.Runs;

/// <summary>What a run was like. The shares are of the hero's full health.</summary>
public sealed record RunReport(QuestRecord Quest, QuestDifficultyLevelRecord Difficulty, TimeSpan Start, int Level, int Trophies)
{
    public Ending Ending { get; set; }
    public TimeSpan Length { get; set; }
    public int Fights { get; set; }
    public TimeSpan FightTime { get; set; }
    public int Revivals { get; set; }
    public float HealthLost { get; set; }
    public float LowestHealth { get; set; } = 1;

    /// <summary>In the hero's whole life, before this run.</summary>
    public int CoinsEarned { get; init; }
}
