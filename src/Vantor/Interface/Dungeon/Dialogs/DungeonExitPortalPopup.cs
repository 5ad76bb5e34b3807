/*
 * Fills a story dialog with the run's coins and items and, if there is a quest, its task row, then
 * asks whether to leave. The template adds the loot column and the task row once, and OpenAsync
 * sets and shows or hides them anew at each opening. Hiding is by IsActive, so an empty part stays
 * in the tree.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>The portal shows what the run has brought and asks whether the hero wants to leave.</summary>
public sealed class DungeonExitPortalPopup : StoryDialog
{
    readonly Pill _coins = new("coin", 170) { Name = "Coins" };
    readonly Pill _items = new("bag") { Name = "Items" };
    readonly Column _loot = new() { Name = "Loot", Spacing = Theme.Near };
    readonly TaskRow _task = new() { Name = "Task", IsDone = true };

    public static readonly Template<DungeonExitPortalPopup, Backdrop> Template = new("DungeonExitPortalPopup", (popup, backdrop) =>
    {
        popup._loot.Children.Add(new Label("You take home", Style.Heading.At(22)));
        popup._loot.Children.Add(new Row { Spacing = Theme.Gap, Children = { popup._coins, popup._items } });
        popup.Positive.Icon.Show("portal");
        popup.Positive.Repeats = Repeats.Barred;
        popup.Furnish(backdrop, popup._loot, popup._task);
    });

    /// <summary>Returns whether the player chose to leave.</summary>
    public Task<bool> OpenAsync(DungeonAttemptStats stats, QuestRecord? quest, CancellationToken ct)
    {
        StoryRecord story = StoryRecord.FromCSV("Portal");
        Tell(story);
        Window.Illustration.Scene = SceneOf(story);
        CountUp(_coins, stats.CoinsCollected);
        CountUp(_items, stats.CombinedLootCount);
        // Must follow both counts, since it reads what they have set. A run without coins and
        // items hides the column together with its heading.
        _loot.IsActive = _coins.IsActive || _items.IsActive;
        _task.IsActive = quest is not null;
        if (quest is not null)
            ShowTask(quest);
        return AskAsync(offersPositive: true, offersNegative: true, ct);
    }

    /// <summary>
    /// Goes through 0 first, so that the pill starts from there and not from the amount of an
    /// earlier opening. With 120 it is shown and set to 0, then to 120; with 0 it is hidden.
    /// </summary>
    static void CountUp(Pill pill, int amount)
    {
        (pill.IsActive, pill.Amount) = (amount > 0, 0);
        pill.Amount = amount;
    }

    void ShowTask(QuestRecord quest)
    {
        _task.Icon.Show(QuestTweakable.Instance.GetTaskIconForQuest(quest, allowSpecificItemImages: true));
        // The row stands for a finished task, so the required amount appears on both sides: 5
        // gives "5 / 5". A quest without an amount gets no text.
        _task.Progress.ShowText(quest.RequiredAmount > 0 ? $"{quest.RequiredAmount} / {quest.RequiredAmount}" : null);
        _task.Text = quest.Info.MissionText;
    }
}
