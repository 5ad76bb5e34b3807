/*
 * Works the quest log by clicking its screen and then watching the hero's data for the outcome.
 * ClaimAll empties three queues in turn (completed quests, free quest slots, finished challenges)
 * and looks at the hero afresh after each claim, so it ends when nothing is due. SetOut makes sure
 * there is a quest, lets Choose pick one and waits until the run has begun. Both reach the log
 * through Open.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Screens.Quests;

namespace Vantor.Bot.Town;

/// <summary>The quest log: claims what is due, and chooses the next run.</summary>
sealed class QuestDesk(Player player, Square square)
{
    /// <summary>A careful player takes a quest that is made for more trophies than this above his own only if there is no other.</summary>
    const int MostDaring = 100;

    CharacterData Hero => player.Hero;
    Hands Hands => player.Hands;

    public void ClaimAll()
    {
        while (Hero.ActiveQuests.Find(entry => entry.taskCompleted) is { } done)
        {
            Hands.Click(Open(), done.id);
            // The entry must have left the list before the loop searches again, or it would find
            // the same quest and click it twice.
            AnswerUntil(() => !Hero.ActiveQuests.Contains(done), "the quest's reward");
            square.Return();
        }

        while (Hero.QuestSlotClaimedCount is var claimed && claimed < Hero.QuestSlotAvailableCount)
        {
            player.Tell("He claims a new quest slot.");
            Hands.Click(Open(), "Claim slot");
            AnswerUntil(() => Hero.QuestSlotClaimedCount > claimed, "the slot");
            square.Return();
        }

        while (Hero.GetProgressChallengeTrackers().FirstOrDefault(challenge => challenge.IsFinished) is { } met)
        {
            player.Tell($"He claims the challenge \"{met.GetDescription()}\".");
            Hands.Click(Open().Parts<ProgressChallengeItem>().First(row => row.Tracker == met).ClaimButton);
            AnswerUntil(() => !Hero.GetProgressChallengeTrackers().Contains(met), "the challenge's reward");
            square.Return();
        }
    }

    public void SetOut()
    {
        QuestLog log = Open();
        if (Hero.ActiveQuests.Count == 0)
            GetQuest(log);

        Hands.Click(log, Choose().id);
        Hands.Click(Hands.WaitFor<QuestPopup>(), "Off you go");
        Hands.WaitUntil(() => Hero.CurrentDungeonQuest != null, "the run to begin");
    }

    QuestLog Open() => square.OpenTab<QuestLog>(Key.J);

    /// <summary>
    /// TryAnswer comes first, so isDone is asked only when nothing was left to answer. A wait
    /// therefore doesn't end while a story or reward is still being dealt with.
    /// </summary>
    void AnswerUntil(Func<bool> isDone, string what) => Hands.WaitUntil(() => !square.TryAnswer() && isDone(), what);

    void GetQuest(QuestLog log)
    {
        if (Hero.QuestSlotClaimedCount == 0)
            throw player.Stuck("Nobody has a quest for him, and he has no slot for one.");

        bool pays = Hero.QuestSpeedupTokens > 0;
        player.Tell(pays ? "The log is empty; he pays a token for the next quest." : "The log is empty; he waits for the next quest.");
        if (pays)
            Hands.Click(log, "Now");

        TimeSpan start = player.Diary.Played;
        // The patience is a minute longer than the spawn interval: for 5 minutes it is 60 * 6 =
        // 360.
        Hands.WaitUntil(() => Hero.ActiveQuests.Count > 0, "a quest", patience: 60 * (QuestTweakable.Instance.NewQuestSpawnIntervalMinutes + 1));
        player.Diary.Waited += player.Diary.Played - start;
    }

    /// <summary>The town's own stories come first.</summary>
    QuestProgress Choose()
    {
        List<QuestProgress> open = Hero.ActiveQuests;
        if (open.Find(entry => QuestCollection.GetQuest<QuestRecord>(entry.id) is SpecialQuestRecord) is { } story)
            return story;
        // The list must not be empty here; SetOut sees to that by calling GetQuest first.
        if (!player.Temper.IsCareful)
            return open[player.Dice.Next(open.Count)];

        // Takes the hardest quest within reach. With 500 trophies and quests for 450, 590 and 700,
        // the differences are -50, 90 and 200, so 590 wins. With only 650 and 700 the filter
        // leaves nothing, MaxBy gives null, and the easiest, 650, is taken.
        return open.Where(entry => entry.trophyCountForDifficulty - Hero.Trophies <= MostDaring).MaxBy(entry => entry.trophyCountForDifficulty)
            ?? open.MinBy(entry => entry.trophyCountForDifficulty)!;
    }
}
