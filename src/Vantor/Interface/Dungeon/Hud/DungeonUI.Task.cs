using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>What the run has brought so far: the quest's task, loot and keys.</summary>
partial class DungeonUI
{
    bool _taskCompleteBannerShown;
    int _seenLootCount, _unseenLootCount;

    /// <summary>The run's own, live count of keys and quest items.</summary>
    public IReadOnlyDictionary<string, int> CollectedItems { get; set; } = new Dictionary<string, int>();

    /// <summary>Shows the quest's icon and announces it with a banner. The count follows with <see cref="SetTaskProgress"/>.</summary>
    public void SetupTaskDisplay(QuestRecord? currentQuest, int initialEnemyCount)
    {
        (TaskContainer.IsActive, TaskLabel.IsActive, TaskCheckMark.IsActive) = (currentQuest is not null, true, false);
        if (currentQuest is null)
        {
            TaskIcon.Show(null);
            return;
        }

        int target = currentQuest switch
        {
            { RequiredAmount: int amount and > 0 } => amount,
            { ShouldKillAllEnemies: true } or { ShouldKillSpecificEnemies: true } => initialEnemyCount,
            _ => 1,
        };
        TaskIcon.Show(QuestTweakable.Instance.GetTaskIconForQuest(currentQuest, allowSpecificItemImages: true));
        Object.Create(LevelBanner.StartTemplate).SetupStartBanner(currentQuest, TaskIcon.Image, $"0/{target}");
    }

    public void SetTaskProgress(int current, int target)
    {
        string count = $"{current}/{target}";
        if (count != TaskLabel.Text && current > 0)
            TaskContainer.PlayMotion("BadgePulse").Drop(this);

        bool isDone = current >= target;
        (TaskLabel.Text, TaskLabel.IsActive, TaskCheckMark.IsActive) = (count, !isDone, isDone);
        if (isDone && !_taskCompleteBannerShown)
        {
            _taskCompleteBannerShown = true;
            Object.Create(LevelBanner.TaskCompleteTemplate);
        }
    }

    /// <param name="newLootCount">All items and books of the run. The badge counts those that the player hasn't looked at.</param>
    public void UpdateBackpackInfo(int newLootCount)
    {
        int unseen = newLootCount - _seenLootCount;
        if (unseen == _unseenLootCount)
            return;
        if (unseen > _unseenLootCount)
            BounceBackpack();
        _unseenLootCount = unseen;
        _lootBadge.Show(unseen > 0 ? $"{unseen}" : null);
    }

    public void UpdateGateKeys(IReadOnlyDictionary<string, int> collectedItems)
    {
        if (_gateKeys.Refresh(collectedItems))
            BounceBackpack();
    }

    void BounceBackpack() => _backpackButton.PlayMotion("BackpackBounce").Drop(this);
}
