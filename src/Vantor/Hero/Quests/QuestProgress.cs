namespace Vantor.Hero.Quests;

/// <summary>One entry of the quest log. The save holds the fields under their names.</summary>
public sealed class QuestProgress
{
    /// <summary>The quest's name.</summary>
    public string id = "";

    /// <summary>A run was won, and the quest waits to be handed in.</summary>
    public bool taskCompleted;

    /// <summary>The quest log hasn't shown it yet.</summary>
    public bool isNew;

    /// <summary>The trophies that the quest was made for; below 1 it follows the hero's.</summary>
    public int trophyCountForDifficulty;

    public int attemptCount;
}
