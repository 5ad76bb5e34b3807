/*
 * Lets the hero browse masteries by category and learn their levels. OpenAsync connects the
 * clicks, selects the most interesting mastery and then waits to be cancelled. Select is the
 * centre: it switches the category, marks books as seen, redraws everything and expands the chosen
 * bar, and both Toggle and Learn go through it. Tabs and bars are never changed piecemeal but
 * refreshed from the hero's data.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The town's tab on which the hero spends points to learn from the books that he owns.</summary>
public sealed partial class MasteryPopup : Popup
{
    CharacterData _hero = null!;
    Action? _updateNotificationAction;
    MasteryCategory _category;

    /// <summary>Stays open until it is cancelled, and then ends without an error.</summary>
    /// <param name="updateNotificationAction">Hears that a book was seen or learned.</param>
    public async Task OpenAsync(CharacterData character, Action? updateNotificationAction, CancellationToken ct)
    {
        (_hero, _updateNotificationAction) = (character, updateNotificationAction);
        Listen();
        MasteryType first = MostInteresting(character);
        Select(_bars.Single(bar => bar.Mastery == first));
        try
        {
            // The condition is never met, so only cancellation ends the wait. The catch takes just
            // the caller's own; any other cancellation passes on.
            await Show(async open => await Frame.Until(() => false, open), ct);
        }
        catch (OperationCanceledException) when (ct.IsCancellationRequested)
        {
            // It has no other way to close.
        }
    }

    /// <summary>News first, then what can be learned now, then what only lacks the points.</summary>
    static MasteryType MostInteresting(CharacterData hero)
    {
        // Unseen books that can be claimed come before other unseen ones.
        if (hero.GetUnseenClaimableBooks().Concat(hero.UnseenBooks).FirstOrDefault() is { } news)
            return news.MasteryType;

        // Sorted by enum value, so the first in that order wins when several can be learned.
        MasteryType[] affordable = [.. hero.GetClaimableBooks().Select(book => book.MasteryType).Order()];
        if (affordable.Contains(MasteryType.Heal) && !hero.IsTutorialStepCompleted(TutorialInstructionStep.Mastery))
            return MasteryType.Heal;
        // A mastery is unread while its learned level is below the discovered one, such as 1 of 3.
        // These come after the affordable ones, and Sword is taken if both lists are empty.
        IEnumerable<MasteryType> unread = Enum.GetValues<MasteryType>().Where(type => hero.GetMasteryLevel(type) < hero.GetMasteryDiscovered(type));
        return affordable.Concat(unread).FirstOrDefault(MasteryType.Sword);
    }

    void Listen()
    {
        foreach (MasteryPopupTab tab in _tabs)
            tab.Clicked = _ => ShowCategory(tab.Category);
        foreach (MasteryPopupTitleBar bar in _bars)
        {
            bar.Header.Clicked = _ => Toggle(bar);
            foreach (MasteryLevelItem level in bar.Levels)
                level.UnlockButton.Clicked = _ => Learn(bar, level);
        }
    }

    void ShowCategory(MasteryCategory category)
    {
        _category = category;
        // Select collapses only bars of the current category, so another category keeps its
        // expanded bar. Coming back finds it and selects it again, which also marks its books as
        // seen.
        if (Array.Find(_bars, bar => bar.Category == category && bar.Expanded) is { } open)
            Select(open);
        else
            Refresh();
        // Index numbers only the visible bars, so their turns run from 0 without gaps.
        foreach ((int turn, MasteryPopupTitleBar bar) in _bars.Where(bar => bar.IsActive).Index())
            bar.PopIn(turn).Drop();
    }

    void Toggle(MasteryPopupTitleBar bar)
    {
        // The sound is chosen before the bar changes, as Expanded still tells the old state here.
        VantorAudio.HandleAudioEvent(bar.Expanded ? VantorAudio.EventQuestGoalClosed : VantorAudio.EventQuestGoalOpened);
        if (bar.Expanded)
            bar.SetExpanded(false);
        else
            Select(bar);
    }

    /// <summary>
    /// The order matters: books are marked seen before Refresh counts the news, and Refresh sets
    /// which bars are active before the loop expands one of them and collapses the rest.
    /// </summary>
    void Select(MasteryPopupTitleBar chosen)
    {
        _category = chosen.Category;
        _hero.MarkBooksSeen(chosen.Mastery);
        Refresh();
        _updateNotificationAction?.Invoke();
        foreach (MasteryPopupTitleBar bar in _bars.Where(bar => bar.IsActive))
            bar.SetExpanded(bar == chosen);
    }

    void Learn(MasteryPopupTitleBar bar, MasteryLevelItem level)
    {
        _hero.Learn(level.Book);

        VantorAudio.HandleAudioEvent("SkillCheckSuccess");
        // Redraws the levels with the new state first, so that the effect plays on a card already
        // shown as mastered.
        Select(bar);
        level.ShowUnlockEffect();
    }

    void Refresh()
    {
        // A book can be in both lists; the union counts it once.
        BookRecord[] news = [.. _hero.UnseenBooks.Union(_hero.GetUnseenClaimableBooks())];
        foreach (MasteryPopupTitleBar bar in _bars)
        {
            bar.IsActive = bar.Category == _category;
            bar.Refresh(_hero, hasNews: news.Any(book => book.MasteryType == bar.Mastery));
        }
        foreach (MasteryPopupTab tab in _tabs)
        {
            int points = _hero.GetMasteryPoints(tab.Category);
            // True if the points cover the next level of at least one mastery in the category: 3
            // points suffice for costs of 2 and 5.
            bool suffice = _bars.Any(bar => bar.Category == tab.Category && bar.CostOfNextLevel(_hero) <= points);
            tab.UpdateVisuals(points, suffice, news.Count(book => book.Category == tab.Category), tab.Category == _category);
        }
    }
}
