using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

public sealed class QuestSlotTests : HeroTest
{
    public QuestSlotTests() =>
        QuestTweakable.Instance = QuestTweakable.Instance with { NewQuestSpawnIntervalMinutes = 120, NewQuestSlotTrophyRequirements = [20, 25, 30] };

    double MinutesToNextQuest => Math.Round((Hero.GetNextQuestSpawnTime() - Game.Now).TotalMinutes);

    [Fact]
    public void Trophies_unlock_slots_for_good()
    {
        Hero.AddTrophies(19, Reason);
        Assert.Equal(0, Hero.QuestSlotAvailableCount);

        Hero.AddTrophies(7, Reason);
        Hero.AddTrophies(-16, Reason);

        Assert.Equal((2, 0), (Hero.GetAvailableSlotCount(), Hero.ActiveQuests.Count));
        Assert.Equal((2, 0), Hero.QuestLogNotificationCounts);
    }

    [Fact]
    public void A_claimed_slot_gets_a_fair_quest_at_once_and_no_slot_is_claimed_twice()
    {
        Game.Tolerated = ["Trying to claim quest slot when none are available! QuestSlotAvailableCount 1, QuestSlotClaimedCount 1"];
        Hero.AddTrophies(22, Reason);

        Hero.ClaimQuestSlot();
        Hero.ClaimQuestSlot();
        Reload();

        Assert.Equal(22, Assert.Single(Hero.ActiveQuests).trophyCountForDifficulty);
        Assert.Equal((120, 1), (MinutesToNextQuest, Hero.QuestSlotClaimedCount));
        Assert.Equal((0, 1), Hero.QuestLogNotificationCounts);
    }

    [Theory]
    [InlineData(119, 0, 1)]
    [InlineData(120, 1, 120)]
    [InlineData(300, 2, 60)]
    [InlineData(1000, 3, -520)]
    public void Empty_slots_fill_one_for_each_interval_while_the_game_is_closed(int minutes, int quests, int minutesToNext)
    {
        EmptyThreeSlots();

        Wait(minutes);
        Reload();

        Assert.Equal((quests, minutesToNext), (Hero.QuestSlotsWithQuestCount, MinutesToNextQuest));
    }

    [Fact]
    public void Quests_that_came_while_loading_are_the_same_at_the_next_start()
    {
        EmptyThreeSlots();
        Wait(1000);
        Reload();
        string[] offered = [.. Hero.ActiveQuests.Select(entry => entry.id)];

        Reload();

        Assert.Equal(offered, Hero.ActiveQuests.Select(entry => entry.id));
    }

    [Fact]
    public void The_first_free_slot_restarts_the_timer_and_the_second_does_not()
    {
        new SampleHero { Trophies = 30, QuestSlots = 3 }.Apply();
        Wait(1000);

        Hero.FinishQuest(QuestOf(Hero.ActiveQuests[0]));
        Wait(50);
        Hero.FinishQuest(QuestOf(Hero.ActiveQuests[0]));

        Assert.Equal((1, 70), (Hero.ActiveQuests.Count, MinutesToNextQuest));
    }

    [Fact]
    public void A_clock_set_back_costs_one_interval_and_not_the_year()
    {
        EmptyThreeSlots();

        Game.Now = Game.Now.AddYears(-1);
        Reload();
        Wait(120);
        Reload();

        Assert.Single(Hero.ActiveQuests);
    }

    [Fact]
    public void Generated_quests_suit_the_trophies_and_none_comes_twice()
    {
        Hero.AddTrophies(300, Reason);
        string[] eligible =
        [
            .. QuestCollection.FromCSV().OfType<DynamicQuestRecord>()
                .Where(quest => quest is { TrophiesRequired: <= 300, MaxTrophies: null or >= 300 }).Select(quest => quest.Name),
        ];

        for (int quest = 0; quest < eligible.Length + 3; quest++)
            Hero.AddRandomQuestToLog();

        Assert.Equal(eligible.Order(), Hero.ActiveQuests.Select(entry => entry.id).Order());
        Assert.Null(CharacterData.PickRandomGeneratedQuest(300, Hero.ActiveQuests));
        Assert.All(Hero.ActiveQuests.GroupBy(Hero.GetDifficultyDataForQuest), alike => Assert.True(alike.Count() <= (alike.Key.MaxAmount ?? 999)));
    }

    [Fact]
    public void A_beginner_draws_no_difficulty_that_asks_for_more_trophies()
    {
        Hero.AddTrophies(20, Reason);
        QuestRecord quest = CharacterData.PickRandomGeneratedQuest(20, [])!;
        HashSet<int> drawn = [];

        for (int draw = 0; draw < 100; draw++)
        {
            Hero.AddQuestToLog(quest, allowDifficulties: true);
            drawn.Add(Hero.ActiveQuests[0].trophyCountForDifficulty);
            Hero.ActiveQuests.Clear();
        }

        Assert.Equal([20, 42], drawn.Order());
    }

    static void EmptyThreeSlots()
    {
        new SampleHero { Trophies = 30, QuestSlots = 3 }.Apply();
        foreach (QuestProgress entry in Hero.ActiveQuests.ToArray())
            Hero.FinishQuest(QuestOf(entry));
    }
}
