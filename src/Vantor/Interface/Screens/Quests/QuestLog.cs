/*
 * Runs the quest log as a loop of rounds. OpenAsync stores the hero and callback and hands over to
 * ServeAsync, which refreshes the rows, waits for the first of Choices to happen, carries out its
 * answer and starts again. The loop ends when _chosenGiver is set, or through cancellation.
 * Answers either open another popup in place of the window or pay out a reward in the row itself,
 * and leave it to the next round to show the hero's new state.
 */
using CorvaneCore.Logging;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Quests;

/// <summary>The town's list of quests, quest slots and challenges. From here runs are started and rewards are claimed.</summary>
public sealed partial class QuestLog : Popup
{
    const float SecondsToWatchIconsFly = 0.2f;

    static readonly ILogger Logger = LogManager.GetLogger<QuestLog>();

    /// <summary>
    /// Set by OpenAsync before anything reads it; the rows and the answers to clicks all work on
    /// this hero.
    /// </summary>
    CharacterData _hero = null!;
    Action? _onFinishQuest;
    /// <summary>
    /// Setting this ends the loop in ServeAsync and becomes the result of OpenAsync.
    /// </summary>
    QuestEncounter? _chosenGiver;
    /// <summary>
    /// Tells a cancellation between actions, which OpenAsync turns into null, from one that
    /// interrupts an answer, which goes on to the caller.
    /// </summary>
    bool _isWaitingForInput;

    /// <summary>Runs until it is cancelled, or returns the quest giver to whom the player wants to hand in a special quest.</summary>
    /// <param name="onFinishQuestCallback">Called when a quest's rewards have been given, before they are shown.</param>
    /// <param name="updateCountersCallback">Called after every refresh.</param>
    public async Task<QuestEncounter?> OpenAsync(
        CharacterData characterData, Action? onFinishQuestCallback, Action? updateCountersCallback, CancellationToken ct)
    {
        (_hero, _onFinishQuest) = (characterData, onFinishQuestCallback);
        _hero.NewCompletedQuests.Clear();
        try
        {
            await Show(open => ServeAsync(updateCountersCallback, open), ct);
            return _chosenGiver;
        }
        catch (OperationCanceledException) when (_isWaitingForInput)
        {
            return null;
        }
    }

    async Task ServeAsync(Action? updateCounters, CancellationToken token)
    {
        // The scroll to a claim belongs to the first round only; later refreshes leave the
        // player's scroll position alone.
        for (bool isOpening = true; _chosenGiver is null; isOpening = false)
        {
            UpdateUI();
            if (isOpening)
                ScrollToFirstClaim();
            updateCounters?.Invoke();

            _isWaitingForInput = true;
            Func<Task> answer = await FirstOf(token, [.. Choices(token)]);
            // Has to precede the reset of the flag: a cancellation that arrives together with a
            // choice then still counts as waiting, and the answer isn't begun.
            token.ThrowIfCancellationRequested();
            _isWaitingForInput = false;
            await answer();
        }
    }

    /// <summary>All that may happen next, each with what is done about it.</summary>
    IEnumerable<(Func<CancellationToken, Task> Wait, Func<Task> Answer)> Choices(CancellationToken token)
    {
        // Zip stops at the shorter list, so spare hidden rows offer no choice.
        foreach ((QuestMenuItem row, QuestProgress entry) in _questRows.Zip(_quests))
            yield return (row.NextChoice, () => entry.taskCompleted ? ClaimQuestAsync(entry, token) : ShowDetailsAsync(entry, token));
        foreach (ProgressChallengeItem row in _challengeRows)
            yield return (row.ClaimButton.NextClick, () => ClaimChallengeAsync(row, token));
        foreach (QuestSlot slot in _slots)
            yield return (slot.ClaimButton.NextClick, () => ClaimSlotAsync(slot, token));
        yield return (_speedup.Button.NextClick, SpeedUp);

        // Wakes the loop shortly after the next quest is due. The answer is empty, since the
        // refresh at the top of the next round does the work. A time already past gets no such
        // choice: it would be fulfilled at once, round after round.
        DateTimeOffset nextQuest = _hero.GetNextQuestSpawnTime();
        if (nextQuest > Game.Clock.GetUtcNow())
            yield return (wait => Frame.Until(() => Game.Clock.GetUtcNow() > nextQuest.AddSeconds(0.1), wait), () => Task.CompletedTask);
    }

    Task ShowDetailsAsync(QuestProgress entry, CancellationToken token) =>
        StepBackFor(() => QuestPopup.Template.ShowAsync(details => details.OpenAsync(entry, _hero, token)));

    /// <summary>
    /// A finished special quest is normally not claimed here: its giver is stored, which ends the
    /// log and leaves the rewards to the caller's next step. If no reachable giver has the quest,
    /// it is finished on the spot like the others.
    /// </summary>
    async Task ClaimQuestAsync(QuestProgress entry, CancellationToken token)
    {
        QuestRecord quest = entry.Record();
        if (quest is SpecialQuestRecord)
        {
            _chosenGiver = ReachableGivers().FirstOrDefault(giver => giver.QuestId == quest.Name);
            if (_chosenGiver is not null)
                return;
            Logger.LogError(
                $"Couldn't find encounter for quest {quest.Name} in the city scene - Claiming rewards directly instead of teleporting to NPC");
        }

        // Difficulty is looked up before FinishQuest changes the hero's quests; the victory popup
        // needs it together with the rewards.
        QuestDifficultyLevelRecord difficulty = _hero.GetDifficultyDataForQuest(entry);
        QuestRewards rewards = _hero.FinishQuest(quest);
        _onFinishQuest?.Invoke();
        await StepBackFor(() => QuestEndWinPopup.Template.ShowAsync(victory => victory.OpenAsync(quest, difficulty, rewards, token)));
    }

    /// <summary>
    /// Needs a row that has a tracker. The claim is made before the animation, so a cancellation on
    /// the way can't prevent it. The tracker is kept in a local because the refresh in PayOutAsync
    /// may give the row another one.
    /// </summary>
    Task ClaimChallengeAsync(ProgressChallengeItem row, CancellationToken token)
    {
        ProgressChallengeTracker challenge = row.Tracker!;
        _hero.ClaimProgressChallenge(challenge);
        float secondsToFold = ProgressChallengeTweakable.Instance.ProgressChallengeAnimationDuration;
        return PayOutAsync((Element)row.Object, row.ResourceFlyer, challenge.RewardXp, secondsToFold, token);
    }

    /// <summary>
    /// As with challenges, the slot is opened first and animated afterwards.
    /// </summary>
    Task ClaimSlotAsync(QuestSlot slot, CancellationToken token)
    {
        QuestTweakable rules = QuestTweakable.Instance;
        _hero.OpenQuestSlot();
        return PayOutAsync(slot, slot.XpFlyer, rules.NewQuestSlotClaimXpReward, rules.ClaimQuestSlotAnimationDuration, token);
    }

    /// <summary>
    /// Finishes at once; the next round's refresh shows the effect.
    /// </summary>
    Task SpeedUp()
    {
        _hero.SpeedUpQuest();
        VantorAudio.HandleAudioEvent("purchase");
        return Task.CompletedTask;
    }

    /// <summary>The experience flies to its bar, and the row turns over to show what comes in its place.</summary>
    Task PayOutAsync(Element row, ResourceFlyer flyer, int experience, float secondsToFold, CancellationToken token)
    {
        VantorAudio.HandleAudioEvent("quest_done");
        // The experience bar fills while the row turns over, and the loop goes on when both are
        // done.
        return Frame.WhenAll(TurnOver(), ExperienceBar.UpdateXpAndLevelAsync(token));

        async Task TurnOver()
        {
            await ResourceFlyerCanvas.FlyAndBlockAsync(flyer, experience, delayForSeconds: 0, SecondsToWatchIconsFly);
            // The flight is given no token, so a cancellation during it is noticed here, before
            // the row is touched.
            token.ThrowIfCancellationRequested();
            await row.Fold(secondsToFold, token);
            // Refreshed while the row is folded, so that the change of content and order happens
            // out of sight.
            UpdateUI();
            await row.Unfold(secondsToFold, token);
        }
    }

    /// <summary>
    /// Hides the log's window while another popup is open. The finally brings it back after a
    /// failure or cancellation too, unless the log has been destroyed in the meantime.
    /// </summary>
    async Task StepBackFor(Func<Task> popup)
    {
        _window.IsActive = false;
        try
        {
            await popup();
        }
        finally
        {
            if (!IsDestroyed)
                _window.Reveal();
        }
    }

    /// <summary>The quest givers of the town whom no check of trophies or of an earlier quest keeps from the hero.</summary>
    IEnumerable<QuestEncounter> ReachableGivers() => Game.World.FindAll<QuestEncounter>().Where(giver =>
        giver.Object.FindAbove<EncounterContainer>()?.Encounters is { } encounters && encounters.Contains(giver)
        && encounters.TakeWhile(other => !ReferenceEquals(other, giver)).OfType<PassageCheck>().All(check => check.IsPassedBy(_hero)));
}
