namespace Vantor.Hero.Quests;

/// <summary>How a dungeon run ended.</summary>
public enum QuestResult
{
    Succeeded,
    Lost,
    Abandoned,
    Escaped,
}
