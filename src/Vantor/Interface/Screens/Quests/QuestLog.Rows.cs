/*
 * Refreshes the quest log's rows from the hero's current state. UpdateUI is the way in: it checks
 * for quest spawns, fills the quest rows, divides the slots into claimable, waiting and locked,
 * decides on the hint, puts the list in order and fills the challenge rows on the way. The quests
 * it fetches stay in _quests, which the hint, the first scroll and the click handling read
 * afterwards. It runs at the start of each round of the log, and again while a claimed row is
 * folded.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Quests;

// From the top: the hint at a quest giver, the quests, the slots to claim, the speed-up, the slots that wait, the locked slots.
partial class QuestLog
{
    /// <summary>
    /// A pool that grows but doesn't shrink: row n shows _quests[n], and rows beyond the end of
    /// _quests are hidden.
    /// </summary>
    readonly List<QuestMenuItem> _questRows = [];
    QuestProgress[] _quests = [];

    void UpdateUI()
    {
        // Comes first, because a spawn changes the quests and slot counts that the steps below
        // read.
        _hero.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        UpdateActiveQuestMenuItems();
        int claimable = UpdateDynamicSlotItems();
        // Because of |= a hint once shown isn't switched off again by a refresh. The check reads
        // _quests, so the quest rows have to be updated before it.
        _prompt.IsActive |= CanShowEmptyQuestPrompt();
        UpdateProgressChallengeItems();

        Element[] rows = [_prompt, .. _questRows, .. _slots[..claimable], _speedup, .. _slots[claimable..]];
        foreach ((int place, Element row) in rows.Index())
            _list.Items.Children.Move(row, place);
    }

    /// <summary>Finished quests lead the list, but a new slot may lie below many open ones.</summary>
    void ScrollToFirstClaim()
    {
        // Claimable slots take the lowest indexes, so the first slot tells whether there are any.
        if (!_quests.Any(entry => entry.taskCompleted) && _slots is [{ ClaimButton.IsActiveInWorld: true } slot, ..])
            _list.Scroll.Reveal(slot);
    }

    void UpdateActiveQuestMenuItems()
    {
        _quests = _hero.QuestsInOrder();
        while (_questRows.Count < _quests.Length)
            AddQuestRow();

        // If anything can be claimed, the finished quests pulse, otherwise the open ones. When a
        // challenge alone is finished, no quest pulses.
        bool hasClaimable = _quests.Any(entry => entry.taskCompleted) || _hero.GetProgressChallengeTrackers().Any(challenge => challenge.IsFinished);
        foreach ((int place, QuestMenuItem row) in _questRows.Index())
        {
            row.IsActive = place < _quests.Length;
            if (row.IsActive)
                ShowQuest(row, _quests[place], highlight: hasClaimable == _quests[place].taskCompleted);
        }
        // Stays after the loop, in which ShowQuest reads isNew to pick the rows to reveal.
        _hero.MarkQuestsSeen();
    }

    void AddQuestRow()
    {
        QuestMenuItem row = _list.Items.Put(new QuestMenuItem());
        // Rows are reused by place, so the first one made is the one that shows the top quest. It
        // alone gets the key and the tutorial's mark.
        if (_questRows.Count == 0)
        {
            row.Button.Keys = Shortcuts.Confirm;
            InstructionTarget.Mark(row.Button, InstructionTarget.InstructionTargetId.QuestLogItem, InstructionTooltip.TooltipDirection.Up);
        }
        _questRows.Add(row);
    }

    void ShowQuest(QuestMenuItem row, QuestProgress entry, bool highlight)
    {
        QuestDisplayState state = entry.taskCompleted ? QuestDisplayState.ReadyToComplete : QuestDisplayState.Available;
        row.Configure((state, entry.Record()), _hero.GetDifficultyDataForQuest(entry), _hero.GetRewardsForQuest(entry), highlight, entry);
        if (entry.isNew)
            row.Reveal(turn: _questRows.IndexOf(row));
    }

    /// <summary>Returns how many slots can be claimed. Those with a quest have no row of their own.</summary>
    int UpdateDynamicSlotItems()
    {
        // With 5 slots, 4 available, 2 occupied and 3 claimed, claimable is 1. Place 0 can be
        // claimed, place 1 waits for the next spawn, place 2 is locked behind requirement 4 and
        // counts as next (2 + 2 <= 4), and places 3 and 4 are hidden.
        QuestTweakable rules = QuestTweakable.Instance;
        int available = _hero.QuestSlotAvailableCount, occupied = _hero.QuestSlotsWithQuestCount;
        int claimed = Math.Max(_hero.QuestSlotClaimedCount, occupied);
        int claimable = Math.Clamp(available - claimed, 0, _slots.Length);
        foreach ((int place, QuestSlot slot) in _slots.Index())
        {
            slot.IsActive = place + occupied < _slots.Length;
            if (place < claimable)
                slot.ShowClaimable(rules.NewQuestSlotClaimXpReward);
            else if (place + occupied < available)
                slot.ShowTimer(_hero.GetNextQuestSpawnTime().AddMinutes((place - claimable) * rules.NewQuestSpawnIntervalMinutes));
            else if (slot.IsActive)
                slot.ShowLocked(rules.NewQuestSlotTrophyRequirements[place + occupied], isNext: place + occupied <= available);
        }

        // Offered when a claimed slot stands empty and a quest can be drawn for it. The quest
        // drawn here is just a test and is discarded.
        _speedup.IsActive = claimed > occupied && CharacterData.PickRandomGeneratedQuest(_hero.Trophies, _hero.ActiveQuests) is not null;
        _speedup.Show(_hero);
        return claimable;
    }

    bool CanShowEmptyQuestPrompt() =>
        _hero.QuestSlotClaimedCount >= _hero.QuestSlotAvailableCount && !_quests.Any(entry => entry.Record() is SpecialQuestRecord)
        && ReachableGivers().Any(giver => !_hero.HasCompletedQuest(giver.QuestId));

    void UpdateProgressChallengeItems()
    {
        ProgressChallengeTracker[] challenges = _hero.ChallengesInOrder();
        int[] thresholds = [.. _hero.GetFutureTrackersTrophyRequirements()];
        // Live challenges fill the first rows, future trophy thresholds the next. With one of
        // each, row 0 is live, row 1 names thresholds[0], and later rows are locked without a
        // threshold.
        for (int place = 0; place < _challengeRows.Length; place++)
        {
            if (place < challenges.Length)
                _challengeRows[place].Configure(challenges[place], true);
            else if (place - challenges.Length < thresholds.Length)
                _challengeRows[place].ConfigureLocked(thresholds[place - challenges.Length]);
            else
                _challengeRows[place].ConfigureLocked();
        }
    }
}
