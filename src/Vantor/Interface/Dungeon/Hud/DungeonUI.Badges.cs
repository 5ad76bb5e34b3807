/*
 * Turns counts from the game into the state of a tab's badge: a number to act on, a number of new
 * things, a countdown, or nothing. ShowCounts makes that choice for all three tabs, and only the
 * quests add a countdown. When that ends, SpawnDueQuest checks for a quest and refreshes the
 * badge.
 */
using Vantor.Hero;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.NotificationDot;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The badges on the town's bar. A dungeon has no bar, and there they do nothing.</summary>
partial class DungeonUI
{
    public void SetNewItemCounter(int count) => ShowCounts(CityBottomBar?.HeroButton.Notification, waiting: 0, "", fresh: count);

    /// <summary>
    /// Works on the same badge as SetNewItemCounter.
    /// </summary>
    public void SetCanFeedPetsNotification(bool shouldShow) => CityBottomBar?.HeroButton.Notification.SetExclamationNotification(shouldShow);

    public void SetMasteriesCounter(int unseenBooks, int unseenClaimableMasteries) =>
        ShowCounts(CityBottomBar?.MasteryButton.Notification, unseenClaimableMasteries, "Unlock!", unseenBooks);

    public void UpdateQuestCounters() => UpdateQuestCounters(allowTimedCallback: true);

    /// <param name="allowTimedCallback">Whether the end of the countdown to the next quest fetches that quest.</param>
    public void SetQuestCounter(int availableQuestCount, (int Claimable, int New) notificationCounts, bool allowTimedCallback)
    {
        if (CityBottomBar?.QuestLogButton is not { } button)
            return;

        // Set before the badge is chosen, so the tab shows its count even at zero, as "(0)".
        button.SetExtraButtonText($"{availableQuestCount}");
        DateTimeOffset nextQuest = PlayerState.CharacterData.GetNextQuestSpawnTime();
        // The countdown needs an empty log, nothing to claim or discover, and a time still ahead.
        // With one new quest, ShowCounts takes over.
        if (notificationCounts is ( < 1, < 1) && availableQuestCount < 1 && nextQuest > Game.Clock.GetUtcNow())
            button.Notification.ShowTimerNotification(nextQuest, allowTimedCallback ? SpawnDueQuest : null);
        else
            ShowCounts(button.Notification, notificationCounts.Claimable, "Claim!", notificationCounts.New);
    }

    /// <summary>What waits for the player to act goes before what is only new.</summary>
    static void ShowCounts(NotificationDot? badge, int waiting, string call, int fresh)
    {
        // With 2 waiting and 5 fresh, the badge shows the 2.
        if (waiting > 0)
            badge?.ShowCounterNotification(CounterAppearance.Actionable, waiting, call);
        else if (fresh > 0)
            badge?.ShowCounterNotification(CounterAppearance.NewItems, fresh, "New!");
        else
            badge?.HideNotification();
    }

    void UpdateQuestCounters(bool allowTimedCallback)
    {
        CharacterData hero = PlayerState.CharacterData;
        SetQuestCounter(hero.ActiveQuests.Count, hero.QuestLogNotificationCounts, allowTimedCallback);
    }

    void SpawnDueQuest()
    {
        PlayerState.CharacterData.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        // A countdown shown by this refresh gets no callback, so SpawnDueQuest can't set itself
        // off again through it.
        UpdateQuestCounters(allowTimedCallback: false);
    }
}
