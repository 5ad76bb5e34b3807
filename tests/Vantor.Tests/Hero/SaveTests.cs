/*
 * Checks how a hero gets into and out of the preferences of a running game, as one JSON text for
 * the hero and one for the bag. Most tests store altered texts through Load and then look at the
 * hero, at the copies under hero_aside1 and hero_aside2, and at the trouble. Load and Reload give
 * the version that was found and the current one, 4; the first is -1 if no hero was loaded and 0
 * if the save has no version. A part that does not fit is left out, while a half that cannot be
 * read costs the whole hero; in both cases the old texts are kept aside.
 */
using System.Text.Json.Nodes;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Saving;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

public sealed class SaveTests : HeroTest
{
    const string HeroKey = SaveKey + "_characterData", BagKey = SaveKey + "_inventory";

    /// <summary>Players have saves in this form. If it no longer loads, or is no longer written, the version must rise.</summary>
    const string StoredHero = """
        {"unfinishedLevelName":"Quest_Bram_010","CurrentDungeonRandomSeed":-7,"BaseHealth":150,"BaseMana":11,"SwordMastery":2,"BowMastery":1,
        "StaffMastery":3,"FireballMastery":4,"HealMastery":5,"LightningMastery":0,"InvisibilityMastery":2,"LockPickMastery":3,"BashMastery":4,
        "ToxicologyMastery":5,"SwordMasteryDiscovered":3,"BowMasteryDiscovered":2,"StaffMasteryDiscovered":4,"FireballMasteryDiscovered":5,
        "HealMasteryDiscovered":5,"LightningMasteryDiscovered":1,"InvisibilityMasteryDiscovered":3,"LockPickMasteryDiscovered":4,
        "BashMasteryDiscovered":5,"ToxicologyMasteryDiscovered":5,"WeaponMasteryPoints":6,"SpellMasteryPoints":7,"SkillPoints":8,"Coins":900,
        "Avatar":2,"IsAvatarSelected":true,"FirstLaunchCompleted":true,"SessionCount":9,"DungeonAttemptCount":11,"DungeonsCompleted":10,
        "ToxicologySkillChecksDoneCount":12,"LockPickSkillChecksDoneCount":13,"ForceDoorSkillChecksDoneCount":14,"TutorialStepsDone":1023,
        "TutorialCompleted":true,"NewPlayerFunnelStepsDone":15,"NewPlayerFunnelCompleted":true,"_xpTooltipSeen":true,"_xpPetTooltipSeen":true,
        "currentSceneWasPaused":true,"TimeSpentInGameMillis":5000000000,"Trophies":21,"XpWithinLevel":16,"XpLevel":5,
        "LastShopItemRollPowerLevel":4,"LastShopItemRollTime":101,"LastBaitShopItemRollTime":102,"LastPetFoodShopItemRollTime":103,
        "LastPetFeedingRollTime":104,"ReviveTokens":1,"QuestSpeedupTokens":2,"ShopRefreshTokens":3,"DungeonEscapeTokens":4,"SkillRerollTokens":5,
        "ItemsPurchasedFromShopSinceLastRoll":6,"ItemsPurchasedFromBaitShopSinceLastRoll":7,"ItemsPurchasedFromPetFoodShopSinceLastRoll":8,
        "ShopRollsCount":9,"IsPredefinedShopItemsAllowed":true,"IsInventoryUnlocked":true,"IsSkillRerollUnlocked":true,"QuestSlotTimeStamp":105,
        "QuestSlotAvailableCount":1,"QuestSlotClaimedCount":0,"newCompletedQuests":["a","a"],
        "ActiveQuests":[{"id":"Quest_Bram_010","taskCompleted":true,"isNew":false,"trophyCountForDifficulty":20,"attemptCount":2}],
        "CompletedQuests":["a"],"CompletedStoryEncounters":["b"],"UnlockedPersistedTeleportWaypoints":["c"],
        "activeTrackers":[{"identifier":1,"progress":1}],"_claimedTrackers":[0]}
        """;

    const string StoredBag = """
        {"_items":[{"type":2,"powerLevel":5,"affixes":3,"equipped":true},{"type":0,"powerLevel":1,"affixes":0,"equipped":false},
        {"type":5,"powerLevel":4,"affixes":256,"equipped":true},{"type":7,"powerLevel":2,"affixes":512,"equipped":true}],
        "_pets":[{"type":2,"powerLevel":8,"currentXp":3,"equipped":true,"foodRequests":[false,true,false]}],
        "_fishes":[{"id":"FISH","quantity":4}],"_baits":[{"id":"Rare","quantity":5}]}
        """;

    /// <summary>
    /// The constant is wrapped for reading. The breaks have to go, because the stored text is
    /// compared letter for letter.
    /// </summary>
    static string OldHero => StoredHero.ReplaceLineEndings("");
    /// <summary>
    /// The id of the first fish in the table replaces the word FISH, so the bag names a fish that
    /// the game knows.
    /// </summary>
    static string OldBag => StoredBag.ReplaceLineEndings("").Replace("FISH", Vantor.GameData.FishRecord.GetAllFishes()[0].Id);

    Preferences Store => Game.Preferences;

    [Fact]
    public void A_first_start_finds_nothing_and_gives_a_sword_and_a_plate()
    {
        // Nothing is stored yet, hence -1; the same call after the save below finds version 4.
        Assert.Equal((-1, 4), Reload());
        Assert.Equal([Hero.Weapon, Hero.Armor], PlayerState.Items);

        PlayerState.SaveState();

        Assert.Equal((4, 4), Reload());
        Assert.Equal(SaveTrouble.None, PlayerState.TakeTrouble());
    }

    [Fact]
    public void A_stored_hero_loads_and_is_saved_letter_for_letter()
    {
        Assert.Equal((0, 4), Load(OldHero, OldBag));

        // With the old texts gone, what is compared below must have been written by this save.
        Store.Remove(HeroKey);
        Store.Remove(BagKey);
        PlayerState.SaveState();

        Assert.Equal(OldHero, Store.Text(HeroKey));
        Assert.Equal(OldBag, Store.Text(BagKey));
        Assert.Equal((5, 0, 3), (Hero.GetMasteryLevel(MasteryType.Heal), Hero.GetMasteryLevel(MasteryType.Lightning), Hero.LockPickMastery));
        // Of the two stored weapons the one marked as equipped is in hand, and no ring was stored.
        Assert.True(Hero is { Weapon: Bow, Armor: Cape, Boots: not null, Ring: null, Pet.Name: "Phoenix" });
        Assert.Equal(SaveTrouble.None, PlayerState.TakeTrouble());
    }

    [Fact]
    public void Members_of_other_versions_do_no_harm()
    {
        // Gems and _mounts are members that the game does not know, and they are passed over. A
        // null list becomes an empty one, and what the text does not mention keeps its starting
        // value, such as level 1.
        Load("""{"Coins":5,"Gems":3,"CompletedQuests":null}""", """{"_mounts":[1]}""");

        Assert.Equal((5, 1, 1), (Hero.Coins, Hero.XpLevel, Hero.SwordMastery));
        // The bag text has no _items, so the hero gets the sword and the plate of a first start.
        Assert.Equal([Hero.Weapon, Hero.Armor], PlayerState.Items);
        Assert.Empty(Hero.CompletedQuests);
    }

    /// <summary>
    /// Each case swaps one piece for a value that is unknown, out of range, doubled or of the wrong
    /// length. The piece is replaced in both texts, so it must be specific: type 2 with power level
    /// 8 hits the pet, while the item of type 2 has power level 5 and stays as it is.
    /// </summary>
    [Theory]
    [InlineData("Quest_Bram_010", "Quest_Gone")]
    [InlineData("\"identifier\":1", "\"identifier\":-3")]
    [InlineData("\"Trophies\":21", "\"Trophies\":99999")]
    [InlineData("\"XpLevel\":5", "\"XpLevel\":999")]
    [InlineData("\"BowMastery\":1", "\"BowMastery\":0")]
    [InlineData("\"type\":0", "\"type\":9")]
    [InlineData("\"type\":5,\"powerLevel\":4", "\"type\":5,\"powerLevel\":400")]
    [InlineData("\"type\":2,\"powerLevel\":8", "\"type\":3,\"powerLevel\":8")]
    [InlineData("\"powerLevel\":8", "\"powerLevel\":800")]
    [InlineData("\"id\":\"Rare\"", "\"id\":\"Maggot\"")]
    [InlineData("\"quantity\":5}", "\"quantity\":5},{\"id\":\"Rare\",\"quantity\":1}")]
    [InlineData("\"Avatar\":2", "\"Avatar\":-5")]
    [InlineData("\"Avatar\":2", "\"Avatar\":2147483647")]
    [InlineData("\"Trophies\":21", "\"Trophies\":-5")]
    [InlineData("\"XpLevel\":5", "\"XpLevel\":0")]
    [InlineData("\"HealMastery\":5", "\"HealMastery\":60")]
    [InlineData("\"DungeonsCompleted\":10", "\"DungeonsCompleted\":-5")]
    [InlineData("RollTime\":101", "RollTime\":-9000000000000000000")]
    [InlineData("RollTime\":104", "RollTime\":9000000000000000000")]
    [InlineData("RollPowerLevel\":4", "RollPowerLevel\":0")]
    [InlineData("\"affixes\":3", "\"affixes\":-1")]
    [InlineData("\"affixes\":512", "\"affixes\":0")]
    [InlineData("\"powerLevel\":8", "\"powerLevel\":0")]
    [InlineData("[false,true,false]", "[true]")]
    public void What_does_not_fit_the_tables_costs_only_itself(string known, string unknown)
    {
        string hero = OldHero.Replace(known, unknown), bag = OldBag.Replace(known, unknown);

        Load(hero, bag);
        // Starting a session puts the loaded values to use, so one that loads but cannot be worked
        // with would show here.
        Hero.StartNewSession();

        Assert.Equal((900, 4), (Hero.Coins, PlayerState.Fishes.Values.Sum()));
        // An item that was left out of the bag must not stay on the hero's body.
        Assert.Subset(PlayerState.Items.ToHashSet(), Hero.GetEquippedItems().ToHashSet());
        // The copy holds both texts as they were before loading, including the half that was in
        // order.
        Assert.Equal((hero, bag), (Store.Text("hero_aside1_characterData"), Store.Text("hero_aside1_inventory")));
        Assert.Equal((SaveTrouble.PartsLeftOut, SaveTrouble.None), (PlayerState.TakeTrouble(), PlayerState.TakeTrouble()));
        // A second load finds nothing more to leave out, so the player is not told again at every
        // start.
        Reload();
        Assert.Equal(SaveTrouble.None, PlayerState.TakeTrouble());
    }

    /// <summary>
    /// Two separate reasons for a copy: the current version without a bag, and version 99 with a
    /// complete one.
    /// </summary>
    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 99)]
    public void A_save_without_its_bag_or_of_a_later_game_is_copied_before_it_is_written_again(bool hasBag, int version)
    {
        // Gems stands for something that this version does not know; the copy must keep it as it
        // was.
        string hero = OldHero.Replace("{\"unfinished", "{\"Gems\":3,\"unfinished");
        Store.Set(SaveKey + "_version", version);

        Assert.Equal((version, 4), Load(hero, hasBag ? OldBag : ""));

        Assert.Equal((900, hero), (Hero.Coins, Store.Text("hero_aside1_characterData")));
        Assert.Equal(SaveTrouble.PartsLeftOut, PlayerState.TakeTrouble());
    }

    [Fact]
    public void A_weapon_that_may_no_longer_be_worn_stays_in_the_bag()
    {
        Load(OldHero.Replace("\"BowMastery\":1", "\"BowMastery\":0"), OldBag);

        // A sword takes the place of the bow, although the stored bag marks its sword as not
        // equipped.
        Assert.IsType<Sword>(Hero.Weapon);
        Assert.Single(PlayerState.Items.OfType<Bow>());
        Assert.Contains(Logged, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("stays in the bag"));
    }

    /// <summary>
    /// Either half is enough to reject both. In the last three cases the hero with 9 coins can be
    /// read, but the bag cannot, and the new hero starts with 0 coins.
    /// </summary>
    [Theory]
    [InlineData("{\"Coins\":9", "{}")]
    [InlineData("{\"Coins\":\"many\"}", "{}")]
    [InlineData("[]", "")]
    [InlineData("{\"Coins\":9}", "{\"_items\":[")]
    [InlineData("{\"Coins\":9}", "{\"_items\":[null]}")]
    [InlineData("{\"Coins\":9}", "null")]
    public void A_save_that_cannot_be_read_is_kept_beside_the_new_hero(string hero, string bag)
    {
        Game.Tolerated = [nameof(PlayerState)];
        // The first place is taken, so the texts must go to hero_aside2 and leave the earlier copy
        // alone.
        Store.Set("hero_aside1_characterData", "an earlier one");

        Assert.Equal((-1, 4), Load(hero, bag));

        // The two items are those of a new hero, and nothing stands under the hero's key until the
        // next save.
        Assert.Equal((0, 2, false), (Hero.Coins, PlayerState.Items.Count, Store.Has(HeroKey)));
        Assert.Equal((hero, bag), (Store.Text("hero_aside2_characterData"), Store.Text("hero_aside2_inventory")));
        Assert.Equal("an earlier one", Store.Text("hero_aside1_characterData"));
        Assert.Equal(SaveTrouble.HeroPutAside, PlayerState.TakeTrouble());
    }

    [Fact]
    public void Loading_never_saves_the_hero_that_it_replaces()
    {
        new SampleHero { Trophies = 30, QuestSlots = 2, Coins = 10 }.Apply();
        // The hero is saved without quests, so the 2 quests at the end must have been given out
        // later, into his two slots.
        Hero.ActiveQuests.Clear();
        PlayerState.SaveState();
        // These coins are not followed by a call to save. If loading wrote out the hero that it
        // replaces, 510 coins would come back instead of 10.
        Hero.AddCoins(500, Reason);
        Wait(600);

        // Loaded twice, because a wrong save made by the first load would show only in the second.
        Reload();
        Reload();

        Assert.Equal((10, 2), (Hero.Coins, Hero.ActiveQuests.Count));
    }

    [Fact]
    public void A_change_of_several_steps_is_saved_whole_or_not_at_all()
    {
        // Reads the stored text and not the hero in memory, who is ahead of it during a change.
        int SavedCoins() => (int)JsonNode.Parse(Store.Text(HeroKey))!["Coins"]!;
        PlayerState.SaveState();

        // Neither the inner change nor the direct call may write while the outer change is open,
        // and the exception ends that one without a save.
        Assert.Throws<InvalidOperationException>(() => PlayerState.SaveAsOne(() =>
        {
            PlayerState.SaveAsOne(() => Hero.AddCoins(5, Reason));
            PlayerState.SaveState();
            throw new InvalidOperationException();
        }));
        Assert.Equal(0, SavedCoins());

        PlayerState.SaveAsOne(() => Hero.AddCoins(2, Reason));
        // The exception did not take back the 5 coins in memory, so the next complete change
        // stores 5 + 2 = 7.
        Assert.Equal(7, SavedCoins());
    }

    /// <summary>
    /// Goes through the enum itself, so a new trouble without a text fails here; None must have no
    /// text.
    /// </summary>
    [Fact]
    public void Every_trouble_has_words_for_the_player() =>
        Assert.All(Enum.GetValues<SaveTrouble>(), trouble => Assert.Equal(trouble == SaveTrouble.None, string.IsNullOrEmpty(trouble.GetText())));

    [Fact]
    public void A_deleted_save_stays_deleted()
    {
        PlayerState.SaveState();

        PlayerState.ClearPersistedData();
        // The hero is still in memory after the deletion, and this call must not write him back.
        PlayerState.SaveState();

        Assert.Equal((-1, 4), Reload());
    }

    (int, int) Load(string hero, string bag)
    {
        // The version entry is left alone, so a test can set it beforehand.
        Store.Set(HeroKey, hero);
        Store.Set(BagKey, bag);
        return Reload();
    }
}
