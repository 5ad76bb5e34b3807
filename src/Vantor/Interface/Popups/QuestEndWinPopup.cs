using Vantor.GameData;
using Vantor.Hero.Quests;

namespace Vantor.Interface.Popups;

// PENDING(popups)
public sealed class QuestEndWinPopup : Component
{
    public static readonly Template<QuestEndWinPopup> Template = new("QuestEndWinPopup", _ => { });

    public Task OpenAsync(QuestRecord completedQuest, QuestDifficultyLevelRecord difficultyData, QuestRewards rewards, CancellationToken ct) =>
        StandIn.Close(this, ct);
}
