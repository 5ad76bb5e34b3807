using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Interface.Screens.Quests;

/// <summary>The order in which quests and challenges are listed: what is closest to its reward comes first.</summary>
static class QuestOrder
{
    public static QuestRecord Record(this QuestProgress entry) => QuestCollection.GetQuest<QuestRecord>(entry.id);

    /// <summary>Special quests lead the open ones. Among the finished they come last, since handing them in leaves the log.</summary>
    public static QuestProgress[] QuestsInOrder(this CharacterData hero) =>
    [
        .. hero.ActiveQuests.OrderByDescending(entry => entry.taskCompleted)
            .ThenBy(entry => entry.Record() is SpecialQuestRecord == entry.taskCompleted),
    ];

    public static ProgressChallengeTracker[] ChallengesInOrder(this CharacterData hero) =>
        [.. hero.GetProgressChallengeTrackers().OrderByDescending(challenge => (float)challenge.Progress / challenge.Amount)];
}
