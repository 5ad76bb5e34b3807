/*
 * Covers the two ends of a run: the summary with its finds and the popup of defeat. OpenSummary
 * registers the loot, opens the popup and lets the reveal play, after which the tests click cells
 * and buttons by name and read the hero, the bag and the visible texts. Cells come in the order of
 * the loot, followed by the books. Tests that change what the hero owns call Reload to see whether
 * the change reached the save.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Cells;
using Vantor.Prototypes;
using Vantor.Tests.Interface.Screens.Quests;

namespace Vantor.Tests.Interface.Popups;

public sealed class RunEndTests : QuestScreenTest
{
    /// <summary>
    /// Searches again at each use and needs a shelf on screen, otherwise the index fails.
    /// </summary>
    IReadOnlyList<GoodsCell> Cells => All<LootShelf>()[0].Cells;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_won_run_ticks_its_task(bool success)
    {
        Task summary = OpenSummary([], success);

        // Of the two task rows just the first depends on the outcome; the second stays open even
        // after a win.
        Assert.Equal([success, false], All<TaskRow>().Select(row => row.IsDone));
        Assert.Contains(Prose.RunWithoutFinds.Text, Texts);
        Game.Strike(Key.Escape);
        Game.RunUntilDone(summary);
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 3)]
    public void The_summary_takes_a_second_for_each_thing_that_it_reveals(bool success, float seconds)
    {
        // Stops 0.1 seconds before the button is due and looks again 0.2 seconds after: for a win
        // at 3.9 and 4.2 seconds. A lost run reveals one thing less and is a second shorter.
        OpenSummary([], success, seconds: seconds - 0.1f);
        Assert.DoesNotContain("Back to town", Texts);

        Game.Run(seconds: 0.3f);

        Assert.Contains("Back to town", Texts);
    }

    [Fact]
    public void A_find_is_described_above_the_worn_item()
    {
        OpenSummary([Make<Sword>(1)]);

        Click(Cells[0]);

        // Sorted by height in the window, so the first name belongs to the upper card.
        Assert.Equal(["Find", "Worn"], All<InventoryItemDetails>().OrderBy(card => card.MiddleInWindow.Y).Select(card => card.Name));
    }

    [Fact]
    public void Of_two_twins_the_worn_one_has_the_mark_and_cant_be_scrapped()
    {
        // Twins of one kind can be told apart by reference alone. Equipping both in turn must move
        // the mark from the first cell to the second.
        Ring first = Make<Ring>(1), second = Make<Ring>(1);
        OpenSummary([first, second]);

        foreach (GoodsCell cell in Cells)
        {
            Click(cell);
            Click("Equip");
        }
        Click(Cells[1]);

        Assert.Same(second, Hero.Ring);
        Assert.Equal([false, true], Cells.Cast<InventoryItemImage>().Select(cell => cell.IsEquipped));
        Assert.DoesNotContain("Scrap", Texts);
        Reload();
        Assert.NotNull(Hero.Ring);
    }

    [Fact]
    public void Scrapping_takes_that_very_item_pays_and_saves()
    {
        Ring kept = Make<Ring>(1), scrapped = Make<Ring>(1);
        int coins = Hero.Coins;
        Task summary = OpenSummary([kept, scrapped]);

        Click(Cells[1]);
        Click("Scrap");
        Click("Back to town");

        Game.RunUntilDone(summary);
        // Comparing by reference shows that the other twin was scrapped, which a count of rings
        // could not tell.
        Assert.Same(kept, PlayerState.Items.OfType<Ring>().Single());
        // Both rings were entered as unseen loot, and the scrapped one no longer counts: 2 - 1 =
        // 1.
        Assert.Equal(1, Hero.InventoryNewItemNotificationCounter);
        Reload();
        Assert.Equal((coins + scrapped.Definition.ScrapReward, 1), (Hero.Coins, PlayerState.Items.OfType<Ring>().Count()));
    }

    [Fact]
    public void An_item_beyond_the_hero_says_why_and_a_book_takes_its_place()
    {
        // The book's cell follows that of the ring, so it has index 1.
        OpenSummary([Make<Ring>(10)], books: [BookRecord.GetBookRecord(MasteryType.Bow, 1)]);

        Click(Cells[0]);
        Assert.Contains("You must be level 10 to equip this item", Texts);
        Assert.DoesNotContain("Equip", Texts);

        Click(Cells[1]);
        Assert.Equal((true, false), (Shows<BookDetails>(), Shows<InventoryItemDetails>()));
        // A second click on the selected cell closes its details.
        Click(Cells[1]);
        Assert.False(Shows<BookDetails>());
    }

    [Fact]
    public void Equip_and_scrap_keep_their_places_beside_tall_and_short_cards()
    {
        SampleHero.Veteran.Apply();
        OpenSummary([Found(ItemType.Sword, Rarity.Legendary), Found(ItemType.Plate, Rarity.Common)]);

        Click(Cells[0]);
        // Measured before the next click, since Buttons reads the boxes at the moment of the call.
        // A legendary sword and a common plate make cards of different height.
        Box[] besideTallCards = Buttons();
        Click(Cells[1]);

        Assert.Equal(besideTallCards, Buttons());

        static Item Found(ItemType kind, Rarity rarity) => Factory.CreateLootItemForDefinition(Factory.GetDefinition(kind, Hero.XpLevel), rarity);
        Box[] Buttons() => [.. All<PushButton>().Where(button => button.Name is "Equip" or "Scrap").Select(button => button.BoxOnScreen)];
    }

    /// <summary>
    /// The moments fall into different stages of the reveal, which takes four seconds after a win,
    /// and the last one lies behind it.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(1.5f)]
    [InlineData(2.5f)]
    [InlineData(3.5f)]
    [InlineData(5)]
    public void A_cancelled_summary_leaves_nothing_behind(float seconds)
    {
        Task summary = OpenSummary([Make<Ring>(1)], seconds: seconds);

        Caller.Cancel();
        Game.Run(seconds: 3);

        Assert.True(summary.IsCanceled);
        // The ring was entered as unseen loot, yet after a cancellation the counter must be zero.
        Assert.Equal((false, 0), (Shows<Backdrop>(), Hero.InventoryNewItemNotificationCounter));
    }

    [Theory]
    [InlineData(1, QuestEndLosePopup.Result.Revive)]
    [InlineData(0, QuestEndLosePopup.Result.Giveup)]
    public void Defeat_shows_the_stakes_and_revives_only_with_a_token(int tokens, QuestEndLosePopup.Result expected)
    {
        // The quest is accepted within this line, before its dungeon is entered. The card shows
        // the loss with the opposite sign to LoseTrophies.
        int trophies = -Hero.GetRewardsForQuest(Accept(Notices[0])).LoseTrophies;
        Hero.EnterDungeon(Notices[0]);
        Hero.AddLootItems([new LootDropCoins(143), new LootDropItem(Make<Ring>(1))]);
        // Adding the difference sets an exact count: for a target of 1 and 3 tokens held it adds
        // -2.
        Hero.AddReviveTokens(tokens - Hero.ReviveTokens, Reason);
        Task<QuestEndLosePopup.Result> defeat = QuestEndLosePopup.Template.ShowAsync(popup => popup.OpenAsync(Hero, Caller.Token));
        Game.Run(seconds: 0.5f);
        Assert.Equal(["143", $"{trophies}"], All<RewardCard>().Select(card => card.Text));
        Assert.Single(Cells);
        Assert.Contains(Prose.DefeatCostsQuestAndMore.Text, Texts);

        // Without a token Escape gives up. With one it must do nothing, even twice, and Enter
        // revives.
        Game.Strike(Key.Escape);
        Game.Strike(Key.Escape);
        Game.Strike(Key.Enter);

        Assert.Equal(expected, Game.RunUntilDone(defeat));
        // The popup just reports the choice; the token is still there afterwards.
        Assert.Equal(tokens, Hero.ReviveTokens);
    }

    [Fact]
    public void Defeat_in_a_quest_of_the_story_threatens_neither_the_quest_nor_trophies()
    {
        Accept(SpecialQuest);
        Hero.EnterDungeon(SpecialQuest);
        Hero.AddLootItems([new LootDropCoins(143)]);

        QuestEndLosePopup.Template.ShowAsync(popup => popup.OpenAsync(Hero, Caller.Token)).Drop();
        Game.Run(seconds: 0.5f);

        // The trophy card stays in place and shows 0, and the text is the one without the quest.
        Assert.Equal(["143", "0"], All<RewardCard>().Select(card => card.Text));
        Assert.Contains(Prose.DefeatCosts.Text, Texts);
    }

    /// <summary>
    /// The same item objects go into the bag, the unseen loot and the popup, so that equipping,
    /// scrapping and counting concern the very same things. The default of 5 seconds outlasts the
    /// longest reveal.
    /// </summary>
    Task OpenSummary(List<Item> loot, bool success = true, List<BookRecord>? books = null, float seconds = 5)
    {
        PlayerState.DebugBag.Items.AddRange(loot);
        Hero.UnseenLootItems.AddRange(loot);
        Task summary = DungeonSummaryPopup.Template.ShowAsync(popup =>
            popup.OpenAsync(Hero, loot, books ?? [], PlayerState.Items, SpecialQuest, success, Caller.Token));
        Game.Run(seconds);
        return summary;
    }
}
