/*
 * Drives the hero tab by clicks and keys: wearing, comparing and scrapping items, the marks on new
 * ones, and the tutorial's pointer. Give puts items into the player's bag before the screen opens,
 * Choose selects their cells, and the tests then read the elements on the screen. Where a change
 * must outlast the session, Reload comes before the last assertions, so that they look at saved
 * state.
 */
using Vantor.Combat;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Screens.Heroes;

public sealed class CharacterPanelTests : HeroScreenTest
{
    /// <summary>
    /// Searched afresh at each use and limited to the board, so cells in the outfit or the details
    /// don't count. The order is the one on the screen.
    /// </summary>
    InventoryItemImage[] Bag => [.. Named<Board>("Bag").FindAll<InventoryItemImage>()];

    [Fact]
    public void A_new_hero_has_one_page_and_an_empty_bag()
    {
        OpenHero();

        Assert.Equal(["Hero tab"], All<HeroTab>().Select(tab => tab.Name));
        Assert.Equal([Hero.Weapon, Hero.Armor, null, null], All<Outfit>().Single().Slots.Select(slot => slot.Item));
        Assert.Empty(Bag);
        Assert.True(All<EmptyNote>().Length == 1 && !Shows("Mana"));
        // Cancelling the token must end the visit as cancelled and leave nothing of the screen in
        // the scene.
        Close();
        Assert.True(Visit.IsCanceled);
        Assert.Empty(Game.Scenes.Current.Children);
    }

    [Fact]
    public void Equipping_swaps_slot_and_bag_changes_the_values_and_is_saved()
    {
        // Nine levels on top of the first let the hero wear the level 10 sword.
        Hero.AddLevels(9);
        (Item former, Item ring, Sword sword) = (Hero.Weapon, Give(Make<Ring>(1, AffixFlags.Dodge)), Give(Make<Sword>(10)));
        OpenHero();
        Assert.Equal([sword, ring], Bag.Select(cell => cell.Item));

        Choose(sword);
        Game.Strike(Key.Enter);

        Assert.Equal([ring, former], Bag.Select(cell => cell.Item));
        // The tile doesn't jump to the new range. Right after the key it must still differ from
        // the sword's values, and a second later it must match them.
        Assert.NotEqual($"{sword.MinDamage}-{sword.MaxDamage}", Named<ValueTile>("Damage").Text);
        Game.Run(seconds: 1);
        Assert.Equal($"{sword.MinDamage}-{sword.MaxDamage}", Named<ValueTile>("Damage").Text);
        Reload();
        Assert.Equal(10, Hero.Weapon.Definition.PowerLevel);
    }

    [Fact]
    public void The_hero_is_called_Halvard_whatever_he_looks_like()
    {
        Hero.SelectAvatar(2);

        OpenHero();

        Assert.Contains("Halvard", Texts);
    }

    [Fact]
    public void What_cannot_be_worn_says_why_and_can_only_be_scrapped()
    {
        Item plate = Give(Make<Plate>(7));
        OpenHero();

        Choose(plate);

        Assert.Contains("You must be level 7 to equip this item", Texts);
        Assert.Equal((false, true), (Shows("Equip"), Shows("Scrap")));
    }

    [Fact]
    public void What_is_worn_is_shown_beside_the_hero_without_buttons()
    {
        Give(Make<Plate>(1));
        OpenHero();

        Click("Weapon slot");

        Assert.Single(All<InventoryItemDetails>());
        Assert.Single(All<PortraitStage>());
        Assert.False(Shows("Equip") || Shows("Scrap"));
    }

    [Theory]
    [InlineData("Common Vest")]
    [InlineData("Ring slot")]
    [InlineData("Bag")]
    public void The_same_cell_an_empty_slot_or_the_bag_itself_clears_the_selection(string clicked)
    {
        Item vest = Give(Make<Vest>(1));
        OpenHero();
        Choose(vest);

        // Several elements can bear the same name, so this takes the first that accepts the
        // pointer. The rows stand for the chosen cell itself, an empty slot and the board around
        // the cells.
        Game.ClickAt(All<Element>().First(element => element.Name == clicked && !element.IgnoresPointer).MiddleInWindow);

        Assert.Empty(All<InventoryItemDetails>());
        Assert.DoesNotContain(Bag, cell => cell.IsSelected);
    }

    [Fact]
    public void Scrapping_one_of_two_twins_is_over_at_once_whatever_is_clicked_next()
    {
        // The token is there to unlock the inventory tab, since a new hero has just the hero tab.
        Hero.AddReviveTokens(1, Reason);
        (Item ring, Item kept, Item scrapped) = (Give(Make<Ring>(1, AffixFlags.Dodge)), Give(Make<Vest>(1)), Give(Make<Vest>(1)));
        int coins = Hero.Coins;
        OpenHero();
        Choose(scrapped);

        // Game.Click doesn't settle as Click does, so the page is left before the scrapping has
        // had time to play out. The item must be gone all the same, and its twin must stay.
        Game.Click("Scrap");
        Game.Click("Inventory tab");
        Game.RunFrame();
        Click("Hero tab");

        Assert.Equal([kept, ring], Bag.Select(cell => cell.Item));
        Assert.False(Shows("Scrap"));
        Choose(ring);
        Assert.Contains("No ring equipped", Texts);
        Reload();
        // Four items remain: the weapon and armor that are worn, the ring and the kept vest. The
        // reward is paid once.
        Assert.Equal((coins + scrapped.Definition.ScrapReward, 4), (Hero.Coins, PlayerState.Items.Count));
    }

    [Fact]
    public void An_item_is_new_until_it_is_chosen_and_the_tab_until_all_are()
    {
        Item[] loot = [Give(Make<Vest>(1)), Give(Make<Cape>(1))];
        Hero.UnseenLootItems.AddRange(loot);
        OpenHero();

        Choose(loot[0]);
        // Choosing the vest clears its own mark but not the cape's, so the tab still has news.
        Assert.Equal([true, false], Bag.Select(cell => cell.IsNew));
        Assert.True(Named<HeroTab>("Hero tab").HasNews);
        Choose(loot[1]);
        Assert.False(Named<HeroTab>("Hero tab").HasNews);
    }

    [Fact]
    public void The_tutorial_leads_to_the_boots_and_then_to_the_button()
    {
        new SampleHero { IsNewPlayer = true, RunsWon = 1 }.Apply();
        Hero.MarkTutorialStepSeen(TutorialInstructionStep.QuestEnd);
        Item boots = Give(Make<Boots>(1, AffixFlags.Dodge));
        Give(Make<Vest>(1));
        Hero.IsInventoryUnlocked = true;
        StartTutorial();
        OpenHero();

        Assert.Equal(boots.GetName(), PointedAt);
        Click("Inventory tab");
        // Off the hero tab the boots are out of reach, so the pointer moves to the tab that leads
        // back to them.
        Assert.Equal(All<HeroTab>()[0].Name, PointedAt);
        Click(PointedAt!);
        Choose(boots);
        Assert.Equal("Equip", PointedAt);
        Click("Equip");
        Assert.Null(PointedAt);
    }

    /// <summary>
    /// Returns the same item it stored, so a test can look for its cell later.
    /// </summary>
    static T Give<T>(T item) where T : Item
    {
        PlayerState.DebugBag.Items.Add(item);
        return item;
    }

    /// <summary>
    /// Finds the cell by its item, since twins can't be told apart by name. Single throws if the
    /// item isn't in the bag.
    /// </summary>
    void Choose(Item item)
    {
        Game.Click(Bag.Single(cell => cell.Item == item));
        Settle();
    }
}
