/*
 * Lives a hero's career against the real rules and a clock that the test moves. PlayUpToRun
 * alternates PlayQuest and VisitTown and adds a night after every sixth dungeon. All changes to
 * the hero go through Step, which also proves that saving loses nothing. Begin has to come first,
 * as it loads the state under the save key.
 */
using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;
using Vantor.Bot.Lives;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;

namespace Vantor.Tests.Hero.Careers;

/// <summary>A player's decisions, run after run, with the real hero. After every one of them the hero is saved, forgotten and loaded again.</summary>
/// <param name="isAmbitious">Takes the quest with the most trophies, where the other player takes any.</param>
sealed partial class Career(HeadlessGame game, bool isAmbitious)
{
    const string SaveKey = "career";
    const int RunsPerEvening = 6, FirstStoryQuests = 7, TrophiesPerStoryQuest = 15;

    static readonly TimeSpan RunTime = TimeSpan.FromMinutes(6.3), TownTime = TimeSpan.FromMinutes(1.8), Night = TimeSpan.FromHours(20);

    int _coinsSpent;

    /// <summary>
    /// Read from PlayerState at each use, because Step loads the state again.
    /// </summary>
    static CharacterData Hero => PlayerState.CharacterData;
    static Random Dice => StaticRandom.Shared;

    public int CoinsEarned => Hero.Coins + _coinsSpent;

    public void Begin() => PlayerState.InitialiseWithPlayerPrefs(SaveKey);

    public void PlayUpToRun(int number)
    {
        // Stops just before the run: for 8, seven dungeons are done. A later call with a higher
        // number carries on from there.
        while (Hero.DungeonAttemptCount + 1 < number)
        {
            PlayQuest();
            VisitTown();
            if (Hero.DungeonAttemptCount % RunsPerEvening != 0)
                continue;
            game.Now += Night;
            Step(() => Hero.StartNewSession());
        }
    }

    void PlayQuest()
    {
        QuestRecord quest = ChooseQuest();
        // Drawn before the dungeon is entered, while the quest is surely among the active ones.
        bool isWon = Dice.NextDouble() < ChanceToWin(Hero.ActiveQuests.Single(entry => entry.id == quest.Name));
        // One step for the whole dungeon, so nothing is saved halfway through.
        Step(() =>
        {
            Hero.EnterDungeon(quest);
            Explore(quest);
            game.Now += RunTime;
            if (isWon)
                Hero.CollectAllLootFromCurrentQuest(PlayerState.Items, PlayerState.Pets);
            Hero.FinishDungeon(isWon ? QuestResult.Succeeded : QuestResult.Lost, isWon ? "Win" : "PlayerDeath");
        });
        if (isWon)
            Step(() => Hero.FinishQuest(quest));
    }

    QuestRecord ChooseQuest()
    {
        QuestRecord[] story = [.. QuestCollection.FromCSV().OfType<SpecialQuestRecord>()];
        // The number of finished story quests serves as the index of the next, so they must be
        // finished in table order.
        int told = story.Count(Hero.HasCompletedQuest);
        // The first seven need no trophies; with 9 told, the next needs 15 * (9 - 7) = 30.
        if (told < story.Length && Hero.Trophies >= TrophiesPerStoryQuest * (told - FirstStoryQuests))
        {
            Step(() => Hero.AddQuestToLog(story[told], allowDifficulties: false));
            return story[told];
        }
        // Moves the clock to the next spawn; the check inside Step then lets the quest appear.
        while (Hero.ActiveQuests.Count == 0)
            Step(() => game.Now = Hero.GetNextQuestSpawnTime());
        QuestProgress entry = isAmbitious
            ? Hero.ActiveQuests.MaxBy(offer => Hero.GetRewardsForQuest(offer).WinTrophies)!
            : Hero.ActiveQuests.RandomPick(Dice);
        return QuestCollection.GetQuest<QuestRecord>(entry.id);
    }

    /// <summary>As the balancing found it for fights that are really fought.</summary>
    static double ChanceToWin(QuestProgress entry) => Hero.GetDifficultyDataForQuest(entry).Difficulty switch
    {
        "nightmare" => 0.9,
        "very_hard" => 0.985,
        _ => 1,
    };

    void VisitTown()
    {
        game.Now += TownTime;
        while (Hero.QuestSlotClaimedCount < Hero.QuestSlotAvailableCount)
            Step(Hero.OpenQuestSlot);
        // One claim at a time, since each can let another challenge in.
        while (Hero.GetProgressChallengeTrackers().FirstOrDefault(tracker => tracker.IsFinished) is { } finished)
            Step(() => Hero.ClaimProgressChallenge(finished));
        Step(BuyAndLearnBooks);
        Step(BuyItems);
        Step(WearTheBestAndScrapTheRest);
        Step(FeedPets);
    }

    void Step(Action decision)
    {
        int coins = Hero.Coins;
        decision();
        // Only a net loss counts: from 100 to 70 coins adds 30, a gain adds nothing.
        _coinsSpent += Math.Max(0, coins - Hero.Coins);
        // Spawning comes before the portrait, so that a new quest is part of what is saved and
        // compared.
        Hero.CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        string[] before = Portrait();

        PlayerState.SaveState();
        PlayerState.InitialiseWithPlayerPrefs(SaveKey);

        Assert.Equal(before, Portrait());
    }

    static string[] Portrait() => [.. Belongings.OfTheHero(), $"next quest at {Hero.GetNextQuestSpawnTime()}"];
}
