using Vantor.GameData;

namespace Vantor.Hero.Quests;

/// <summary>A run in which the game was closed, and what that has cost.</summary>
public sealed record InterruptedRun(QuestRecord Quest, int TrophiesLost)
{
    Prose Outcome => Quest is not DynamicQuestRecord ? Prose.InterruptedQuestWaits
        : TrophiesLost == 0 ? Prose.InterruptedQuestLost
        : Prose.InterruptedTrophiesLost;

    public string GetText() => string.Format(Outcome.Text, Quest.Info.QuestTitle, TrophiesLost);
}
