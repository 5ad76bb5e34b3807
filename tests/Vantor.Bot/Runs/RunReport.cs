namespace Vantor.Bot.Runs;

/// <summary>What a run was like. The shares are of the hero's full health.</summary>
/// <param name="Difficulty">As the quest log calls it.</param>
/// <param name="Daring">For how many trophies more than the hero had the quest was made.</param>
public sealed record RunReport(string Quest, bool IsGenerated, string Difficulty, int Daring, TimeSpan Start, Standing Hero)
{
    public Ending Ending { get; set; }
    public TimeSpan Length { get; set; }
    public int Fights { get; set; }
    public TimeSpan FightTime { get; set; }
    public int Casts { get; set; }
    public int Revivals { get; set; }

    /// <summary>Every wound counts, also one that is healed a moment later.</summary>
    public float HealthLost { get; set; }

    public float LowestHealth { get; set; } = 1;
}
