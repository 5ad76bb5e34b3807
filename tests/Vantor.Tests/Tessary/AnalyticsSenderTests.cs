/*
 * Checks the names, properties and order of the analytics events that follow from the hero's
 * actions, and the tokens sent for attribution. The constructor starts a game, lets Reports
 * collect what is sent from then on, and only then sets up the player. Tests act through the hero
 * or call his Analytics directly, and read the latest event of a name as one line of key=value
 * pairs. The log is kept as well, because an event that could not be sent leaves a warning there.
 */
using System.Globalization;
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;
using Vantor.Tests.App;

namespace Vantor.Tests.Tessary;

public sealed class AnalyticsSenderTests : IDisposable
{
    readonly Reports _reports;
    readonly List<LogEntry> _log = [];
    readonly HeadlessGame _game;

    public AnalyticsSenderTests()
    {
        _game = Game.Headless(new() { LogSinks = [_log.Add] });
        _reports = Reports.FromNowOn();
        PlayerState.InitialiseWithoutPersistence();
    }

    static CharacterData Hero => PlayerState.CharacterData;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void An_event_carries_its_own_properties_and_then_the_hero_as_he_is_afterwards()
    {
        Hero.AddCoins(50, "QuestReward");
        // Reported as 125 whole seconds: the remaining 999 milliseconds are dropped, not rounded
        // up.
        Hero.TimeSpentInGameMillis = 125_999;

        Hero.AddCoins(-3, "BaitShop");

        // The balance of 47 is 50 less 3, so the shared values are read after the change that the
        // event reports.
        Assert.Equal(
            "goldDelta=-3 reason=BaitShop shared_CoinBalance=47 shared_TrophyCount=0 shared_SessionNumber=0 shared_ActiveQuestCount=0 " +
            "shared_PlayerXpLevel=1 shared_TotalIngameTime=125 shared_FirstVersion=" + BuildSettings.GameVersion,
            Last("GoldAmountChanged"));
    }

    [Fact]
    public void Worn_items_report_their_four_lowest_affixes_and_empty_slots_a_placeholder()
    {
        // One more than the four places in the event. The count still says 5, but HealthBonus is
        // left out of the list.
        const AffixFlags five = AffixFlags.CriticalHit | AffixFlags.FirstStrikePoison | AffixFlags.AttackStun
            | AffixFlags.FirstStrikeDamageBonus | AffixFlags.HealthBonus;
        Hero.Equip(ItemFactory.FromCSV().CreateItemForPowerLevel<Sword>(1, five), equippedByPlayer: false);

        Enter("Quest_Sorenza_010");

        string start = Last("DungeonStart");
        Assert.Contains("questTask=CollectItems:Invitation,3", start);
        Assert.Contains("petSelected=None selectedPetLevel=0 petInventory= weaponType=Sword weaponPowerLevel=1 weaponAffixCount=5", start);
        Assert.Contains("Affix1:CriticalHit,Affix2:FirstStrikePoison,Affix3:AttackStun,Affix4:FirstStrikeDamageBonus armorType=Plate", start);
        // The armor is there but has no affixes, so its four places are filled with Null. With no
        // ring at all, even the level and the count are Null.
        Assert.Contains("armorAffixes=Affix1:Null,Affix2:Null,Affix3:Null,Affix4:Null ringPowerLevel=Null ringAffixCount=Null", start);
    }

    /// <summary>
    /// Both rows play the same run with the same book, so only the result decides whether the book
    /// is listed.
    /// </summary>
    [Theory]
    [InlineData(QuestResult.Succeeded, "lootItemCount=0 bookCount=1 LootBook_0_Mastery=Heal LootBook_0_MasteryLevel=1 pet")]
    [InlineData(QuestResult.Escaped, "lootItemCount=0 bookCount=0 pet")]
    public void The_end_of_a_run_lists_what_happened_in_order_and_the_loot_of_a_win(QuestResult result, string loot)
    {
        Enter("Quest_Bram_010");
        DungeonAttemptStats run = Hero.CurrentDungeonStats;
        // The two potions are added up to 10 and keep the place of the first, ahead of the altar.
        run.AddHealthSource("Potion", 5);
        run.AddHealthSource("Altar", 7);
        run.AddHealthSource("Potion", 5);
        run.AddInCombatSpell("Heal");
        // The first two arguments are the options offered and the third is the one chosen.
        run.AltarSelected("Mana", "Damage", "Mana");
        run.AddBook(BookRecord.GetBookRecord(MasteryType.Heal, 1));

        Hero.FinishDungeon(result, "Test");

        Assert.Contains("healthSource_Potion=10 healthSource_Altar=7 inCombat_Heal_Used=1 randomSeed=", Last("DungeonEnd"));
        // The rows end with "pet", the beginning of the next property, which pins down that no
        // further loot is listed in between.
        Assert.Contains($"Altar0=Option1:Mana,Option2:Damage,Selection:Mana {loot}", Last("DungeonEnd"));
    }

    [Fact]
    public void The_fourth_and_the_ninth_run_are_attributed()
    {
        // Each run gives the total so far, so the list shows at which run a token was added.
        List<int> attributedSoFar = [.. Enumerable.Range(1, 10).Select(_ => PlayARun())];

        Assert.Equal([0, 0, 0, 1, 1, 1, 1, 1, 2, 2], attributedSoFar);
        // FunnelStep1Token is missing because these runs are abandoned. It is sent in the test
        // where a first quest is completed.
        Assert.Equal([BuildSettings.FunnelStep2Token, BuildSettings.FunnelStep3Token], _reports.AttributionTokens);
    }

    [Fact]
    public void Without_a_platform_runs_end_as_usual_and_each_lost_event_is_a_warning()
    {
        // Taken away after the player is set up, so the failures come from the session and the
        // runs themselves.
        Main.Platform = null;

        Hero.StartNewSession();
        for (int run = 0; run < 4; run++)
            PlayARun();

        Assert.Null(Hero.CurrentDungeonQuest);
        // Each of the four runs loses its end event, and the fourth also loses the attribution
        // that is due then.
        Assert.Equal((4, 1), (Warnings("DungeonEnd"), Warnings("NewPlayerFunnelStep2")));

        // The colon after the name keeps a longer name with the same beginning from being counted.
        int Warnings(string name) =>
            _log.Count(entry => entry.Level == LogLevel.Warning && entry.Text.Contains($"Failed to send analytics event {name}: "));
    }

    [Fact]
    public void A_service_that_throws_does_not_stop_a_purchase()
    {
        // Sending an event writes to this log, so the exception comes up in the middle of
        // AddCoins.
        DesktopLayer.Current.Log.Written += _ => throw new IOException("disk full");

        Hero.AddCoins(5, "SellFishOne");

        Assert.Equal(5, Hero.Coins);
        Assert.Contains(_log, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("event GoldAmountChanged"));
    }

    [Fact]
    public void Fish_that_are_sold_out_stay_in_the_inventory_text()
    {
        // The assignment below runs from left to right, so fish[1] goes in first with 0 and
        // fish[0] second with 3. The expected text keeps this order and the entry with zero.
        FishRecord[] fish = FishRecord.GetAllFishes();
        (PlayerState.DebugBag.Fishes[fish[1]], PlayerState.DebugBag.Fishes[fish[0]]) = (0, 3);

        Hero.Analytics.TrackFishAmountChanged(-2, fish[1].Id, fish[1].Rarity, "SellAll", 0, PlayerState.Fishes);

        Assert.Contains($"fishBalance=0 fishInventory={fish[1].Id}:0,{fish[0].Id}:3 shared_", Last("FishAmountChanged"));
    }

    [Fact]
    public void A_fight_lists_its_enemies_in_the_order_of_the_group()
    {
        // The wolf comes before the bat, against the alphabet, so a sorted list would fail. The
        // numbers are matched by position: 90 and 60 are the health before and after, 9 and 6 the
        // mana, and 33 the difficulty.
        Hero.Analytics.TrackEnemyEncounterResolved(
            Hero, 4, [new("wolf_01", 2), new("bat_01", 1)], EnemyEncounter.Result.PlayerEscaped, 90, 60, 9, 6, 0, 0, 1, 57, 20, 25, 33, 0, 0, 0);

        Assert.Contains(
            "enemy_0_Id=wolf_01 enemy_0_Count=2 enemy_1_Id=bat_01 enemy_1_Count=1 enemyEncounterIndex=4 enemyEncounterDifficulty=33 " +
            "enemyEncounterResult=Escaped initialHealth=90 finalHealth=60 initialMana=9 finalMana=6",
            Last("EnemyEncounterResolved"));
    }

    [Fact]
    public void A_heros_first_quest_is_reported_step_by_step()
    {
        Enter("Quest_Bram_010");
        // Must be read before FinishDungeon, after which the hero has no current quest.
        QuestRecord quest = Hero.CurrentDungeonQuest!;
        Hero.FinishDungeon(QuestResult.Succeeded, "Win");
        Hero.FinishQuest(quest);

        // Neighbours of the same name are merged first, as the tutorial can report several steps
        // in a row. Mastery and token events are taken out after that.
        Assert.Equal(
            [
                "TutorialFunnelSteps", "QuestStart", "DungeonStart", "TutorialFunnelSteps", "DungeonEnd", "GoldAmountChanged", "TrophyAmountChanged",
                "ProgressChallengeStart", "XpAmountChanged", "TutorialFunnelSteps", "TutorialFunnelComplete", "QuestEnd",
            ],
            NamesWithoutRepeats().Where(name => name is not "MasteryPointsAmountChanged" && !name.Contains("Token")));
        Assert.StartsWith("questType=NPC questId=Quest_Bram_010 questResult=Completed questFailCount=0 ", Last("QuestEnd"));
        Assert.StartsWith("stepName=QuestCompleted stepNumber=18 additionalData=Null ", Last("TutorialFunnelSteps"));
        Assert.Equal([BuildSettings.FunnelStep1Token], _reports.AttributionTokens);
    }

    [Fact]
    public void A_lost_quest_of_the_slots_reports_its_run_then_its_trophies_then_its_end()
    {
        Hero.AddTrophies(100, "Test");
        // The pick is random, so the expected texts are built from its name.
        QuestRecord quest = CharacterData.PickRandomGeneratedQuest(Hero.Trophies, [])!;
        Enter(quest.Name);
        Hero.FinishDungeon(QuestResult.Escaped, "EscapeWithLoot");
        // The escape has left the quest in the log, so it can be entered again without being
        // added.
        Enter(quest.Name);
        // Forgets the first run, so that the order below is that of the lost run alone.
        _reports.Events.Clear();

        Hero.FinishDungeon(QuestResult.Lost, "PlayerDeath");

        Assert.Equal(["DungeonEnd", "TrophyAmountChanged", "QuestEnd"], NamesWithoutRepeats());
        // Counted from the 100 at the beginning, so this also fails if the earlier escape had cost
        // trophies.
        Assert.StartsWith($"trophyDelta={Hero.Trophies - 100} reason=QuestLost ", Last("TrophyAmountChanged"));
        Assert.StartsWith($"questType=Generated questId={quest.Name} questResult=Failed questFailCount=1 ", Last("QuestEnd"));
    }

    [Fact]
    public void A_counter_reports_the_change_that_it_really_made()
    {
        Hero.AddReviveTokens(2, "Test");
        Hero.AddCoins(30, "Test");

        // One token of two can be taken in full. Of 100 coins only the 30 that he has are taken,
        // and of the mastery points none, so the events say -1, -30 and 0.
        Hero.AddReviveTokens(-1, "RevivedInLevel");
        Hero.AddCoins(-100, "BaitShop");
        Hero.AddMasteryPoints(MasteryCategory.Spell, -1, "Heal:1");

        Assert.StartsWith("tokenDelta=-1 reason=RevivedInLevel tokenTotal=1 ", Last("ReviveTokenAmountChanged"));
        Assert.StartsWith("goldDelta=-30 reason=BaitShop shared_CoinBalance=0 ", Last("GoldAmountChanged"));
        Assert.StartsWith("masteryPointsDelta=0 masteryPointsType=Spell reason=Heal:1 ", Last("MasteryPointsAmountChanged"));
    }

    [Fact]
    public void A_minus_sign_is_the_same_in_every_language()
    {
        // Must be set before the event is formatted. A number written in the current culture would
        // carry this longer sign instead of the plain hyphen.
        CultureInfo.CurrentCulture = new("") { NumberFormat = { NegativeSign = "\u2212" } };
        using HeadlessGame abroad = Game.Headless();
        Reports.FromNowOn();
        // The collector was attached while the first game ran, so it has to listen again to hear
        // the events of the second.
        _reports.Listen();
        PlayerState.InitialiseWithoutPersistence();

        Hero.Analytics.TrackCoinBalanceChange(-3, "BaitShop");

        Assert.StartsWith("goldDelta=-3 ", Last("GoldAmountChanged"));
    }

    static void Enter(string name)
    {
        QuestRecord quest = QuestCollection.GetQuest<QuestRecord>(name);
        // Adds the quest only to an empty log, so entering the same quest again does not add it
        // twice. With another quest in the log, this one is entered without being added.
        if (Hero.ActiveQuests.Count == 0)
            Hero.AddQuestToLog(quest, allowDifficulties: false);
        Hero.EnterDungeon(quest);
    }

    /// <summary>Returns how many attribution events have been sent by its end.</summary>
    int PlayARun()
    {
        Enter("Quest_Bram_010");
        Hero.FinishDungeon(QuestResult.Abandoned, "Escaped");
        return _reports.AttributionTokens.Count;
    }

    /// <summary>
    /// Each name is compared with the event just before it, so A A B A becomes A B A. A name that
    /// returns later is kept.
    /// </summary>
    IEnumerable<string> NamesWithoutRepeats() =>
        _reports.Events.Select(sent => sent.Name).Where((name, i) => i == 0 || name != _reports.Events[i - 1].Name);

    /// <summary>
    /// Throws if no event of this name was sent. The text begins with the event's own properties,
    /// so StartsWith can check them without the shared ones.
    /// </summary>
    string Last(string name) => _reports.Events.Last(sent => sent.Name == name).Properties;
}
