using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

public sealed class RunTests : HeroTest
{
    readonly QuestRecord _generated;

    public RunTests()
    {
        new SampleHero { Trophies = 100, QuestSlots = 1 }.Apply();
        _generated = QuestOf(Hero.ActiveQuests[0]);
        Hero.AddQuestToLog(SpecialQuest, allowDifficulties: true);
    }

    [Theory]
    [InlineData(QuestResult.Succeeded, true, true, 100)]
    [InlineData(QuestResult.Escaped, true, false, 100)]
    [InlineData(QuestResult.Lost, true, null, 99)]
    [InlineData(QuestResult.Abandoned, true, null, 99)]
    [InlineData(QuestResult.Lost, false, false, 100)]
    public void The_end_of_a_run_is_saved_with_all_that_follows_from_it(QuestResult result, bool isGenerated, bool? isDone, int trophies)
    {
        QuestRecord quest = isGenerated ? _generated : SpecialQuest;
        Hero.EnterDungeon(quest);
        PlayerState.SaveState();

        Hero.FinishDungeon(result, Reason);
        Reload();
        Hero.StartNewSession();

        Assert.Equal(isDone, Hero.ActiveQuests.Find(entry => entry.id == quest.Name)?.taskCompleted);
        Assert.Equal((trophies, isDone == true ? 1 : 0, 1), (Hero.Trophies, Hero.DungeonsCompleted, Hero.DungeonAttemptCount));
    }

    [Fact]
    public void A_run_in_which_the_game_was_closed_is_lost_once()
    {
        Hero.EnterDungeon(_generated);
        Hero.AddLootItems([new LootDropCoins(50)]);
        PlayerState.SaveState();

        for (int start = 0; start < 2; start++)
        {
            Reload();
            Hero.StartNewSession();
        }

        Assert.Equal((99, 0, null), (Hero.Trophies, Hero.Coins, Hero.CurrentDungeonQuest));
        Assert.Equal(SpecialQuest.Name, Assert.Single(Hero.ActiveQuests).id);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_open_run_that_lacks_its_entry_or_its_rewards_is_reported_once_and_forgotten(bool hasEntry)
    {
        Game.Tolerated = [$"Failed to handle unfinished quest with ID: {_generated.Name}"];
        Hero.EnterDungeon(_generated);
        if (hasEntry)
            Hero.ActiveQuests[0].trophyCountForDifficulty = 1_000_000;
        else
            Hero.ActiveQuests.Clear();

        Hero.StartNewSession();
        Hero.StartNewSession();

        Assert.Single(Logged, entry => entry.Level == LogLevel.Error);
        Assert.Null(Hero.CurrentDungeonQuest);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Collected_loot_is_kept_but_pets_only_on_a_win(bool isWin)
    {
        Hero.EnterDungeon(_generated);
        int health = Hero.Health;
        Hero.AddLootItems(
        [
            new LootDropItem(Make<Bow>(3)), new LootDropCoins(7), new LootDropCoins(5), new LootDropHealth(500), new LootDropDamageBuff(4),
            new LootDropBook(BookRecord.GetBookRecord(MasteryType.Heal, 1)),
        ]);
        Hero.AddPet(Pet.CreatePet(PetType.Phoenix, 2)!);
        Assert.Equal((health + 500, 2, 0), (Hero.Health, Hero.CurrentDungeonStats.CombinedLootCount, Hero.Coins));

        Hero.CollectAllLootFromCurrentQuest(PlayerState.Items, isWin ? PlayerState.Pets : null);
        Hero.FinishDungeon(isWin ? QuestResult.Succeeded : QuestResult.Escaped, Reason);
        Assert.Equal((1, 1, 0), (Hero.UnseenLootItems.Count, Hero.UnseenBooks.Count, Hero.CurrentDungeonStats.DamageBuff));
        Reload();

        Assert.IsType<Bow>(PlayerState.Items[^1]);
        Assert.Equal((12, 1, isWin ? 1 : 0), (Hero.Coins, Hero.HealMasteryDiscovered, PlayerState.Pets.Count));
    }

    [Fact]
    public void Handing_in_pays_for_the_trophies_that_the_quest_was_made_for()
    {
        Hero.ActiveQuests[0].trophyCountForDifficulty = 152;
        PowerLevelRecord power = Hero.GetPowerLevelRecordForQuest(_generated);

        QuestRewards paid = Hero.FinishQuest(_generated);
        Reload();

        Assert.Equal(152, power.Trophies);
        Assert.Equal(new QuestRewards((int)Math.Round(1.6 * power.GoldReward), (int)Math.Round(1.4 * power.XpReward), 5, -3), paid);
        Assert.Equal((paid.Coins, 105, true), (Hero.Coins, Hero.Trophies, Hero.HasCompletedQuest(_generated)));
        Assert.True(Hero.XpLevel > 1);
    }

    [Fact]
    public void A_quest_that_is_not_in_the_log_changes_nothing()
    {
        Hero.ActiveQuests.Clear();

        Assert.Throws<InvalidOperationException>(() => Hero.FinishQuest(SpecialQuest));
        Assert.Throws<InvalidOperationException>(() => Hero.EnterDungeon(SpecialQuest));

        Assert.Equal((false, null), (Hero.HasCompletedQuest(SpecialQuest), Hero.CurrentDungeonQuest));
    }

    [Theory]
    [InlineData("12345", 1)]
    [InlineData("", 2)]
    [InlineData("soon", 2)]
    public void Only_a_quest_with_a_seed_is_the_same_dungeon_twice(string seed, int dungeons)
    {
        HashSet<int> seeds = [];
        for (int attempt = 0; attempt < 2; attempt++)
        {
            Hero.EnterDungeon(SpecialQuest with { GeneratorSeed = seed });
            seeds.Add(Hero.CurrentDungeonRandomSeed);
            Hero.FinishDungeon(QuestResult.Lost, Reason);
        }

        Assert.Equal((dungeons, 2), (seeds.Count, Hero.ActiveQuests[1].attemptCount));
    }
}
