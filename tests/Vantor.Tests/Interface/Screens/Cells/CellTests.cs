/*
 * Tests the cells and detail panels for weapons, rings, fish, pet meals, pets and books. Place
 * centres an element of fixed width on the screen, Configure fills it, and the tests read its
 * parts or the collected Texts and Tooltips. A frame must run before a size is measured or an
 * element is clicked. Several tests configure one element more than once, so what an earlier call
 * has set must not shine through.
 */
using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;
using Vantor.Tests.Interface.Widgets;

namespace Vantor.Tests.Interface.Screens.Cells;

public sealed class CellTests : WidgetTest
{
    static FishRecord Fish => FishRecord.GetAllFishes()[0];

    string[] Texts => [.. Screen.FindAll<Label>().Select(label => label.Text)];
    /// <summary>
    /// Searches the whole world and not just Screen, and leaves out tooltips that exist but are
    /// hidden.
    /// </summary>
    string[] Tooltips => [.. Game.World.FindAll<InstructionTooltip>().Where(tip => tip.IsVisible).Select(tip => tip.Label.Text)];

    [Fact]
    public void A_weapon_shows_its_power_and_explains_it_on_a_click()
    {
        var details = Place(new InventoryItemDetails());
        // Damage of 10 to 20 averages 15, and a cooldown of 0.5 seconds means 2 hits per second,
        // which gives a power of 30.
        details.Configure(SwordOf(10, 20), compareWith: null, equipped: false);
        Game.RunFrame();
        Assert.Equal("30.0", details.Power.Value.Text);
        Assert.EndsWith("> 10-20", Texts[^1]);
        Assert.InRange(details.Size.Y, 100, 240);

        Game.Click(details.Power);
        Assert.Equal(["30.00 damage per second (DPS)\n10-20 damage per hit\n2.00 hits per second"], Tooltips);
    }

    /// <summary>
    /// The sword shown has a power of 30. Against a minimum damage of 9 the other has 14.5 * 2 =
    /// 29, so the arrow keeps its direction; 10 is equal and has no arrow; 11 gives 31 and turns
    /// the arrow over.
    /// </summary>
    [Theory]
    [InlineData(9, true, 0)]
    [InlineData(10, false, 0)]
    [InlineData(11, true, 180)]
    public void Power_is_compared_with_the_other_item(int otherDamage, bool hasArrow, float turn)
    {
        UITweakable tuning = UITweakable.Instance;
        var details = Place(new InventoryItemDetails());
        details.Configure(SwordOf(10, 20), SwordOf(otherDamage, 20), equipped: false);
        // Subtracting 9 maps the damages 9, 10 and 11 to the indices 0, 1 and 2.
        Assert.Equal(new[] { tuning.PowerBgIsBetter, tuning.PowerBgIsSame, tuning.PowerBgIsWorse }[otherDamage - 9], details.Power.Colour);
        // Rounded and without its sign, because -180 and 180 degrees look the same.
        Assert.Equal((hasArrow, turn), (details.Power.Arrow.IsActive, MathF.Abs(MathF.Round(details.Power.Arrow.Turn))));
    }

    [Fact]
    public void Rings_have_no_power_and_an_empty_panel_names_the_slot()
    {
        var details = Place(new InventoryItemDetails());
        Ring ring = ItemFactory.FromCSV().CreateItemForPowerLevel<Ring>(2, AffixFlags.Dodge);
        details.Configure(ring, ring, equipped: false);
        Assert.False(details.Power.IsActive);

        // With no item to show, the slot is named after the item to compare with; without either,
        // the general sentence appears. Comparing the complete list also proves that no label of
        // the ring is left.
        details.Configure(null, ring, equipped: true);
        Assert.Equal(["No ring equipped"], Texts);
        details.Configure(null, null, equipped: false);
        Assert.Equal(["No item in inventory"], Texts);
    }

    [Fact]
    public void Names_and_affixes_of_the_richest_items_stay_inside_half_of_the_shop_pane()
    {
        var details = Place(new InventoryItemDetails { Height = 280 });
        ItemFactory factory = ItemFactory.FromCSV();
        // A fixed seed gives the same 200 items on each run, so a failure can be repeated.
        factory.SetRandomSeed(1);
        for (int i = 0; i < 200; i++)
        {
            details.Configure(factory.LootWithPowerLevelAndRarity(50, Rarity.Legendary), null, equipped: true);
            Game.RunFrame();
            Assert.Empty(Game.CrampedTexts());
        }
    }

    [Fact]
    public void The_fish_panel_has_one_tooltip_which_names_the_present_pet()
    {
        var panel = Place(new FishItemInfoPanel());
        foreach ((string pet, bool isRequired, string hint) in new[]
        {
            ("Tiger", true, "Your Tiger is asking for this fish today."),
            ("Dragon", false, "A Dragon likes this fish."),
        })
        {
            panel.ConfigureForSale(Fish, 3, PetVisualRecord.Get(pet), isRequired);
            Game.RunFrame();
            Game.Click(panel.PetLine);
            Assert.Equal([hint], Tooltips);
            // A click elsewhere must close the tooltip, or the next pass would find two.
            Game.ClickAt(Vector2.One);
            Assert.Empty(Tooltips);
        }
    }

    [Fact]
    public void The_last_fish_cannot_be_sold_as_all()
    {
        var panel = Place(new FishItemInfoPanel());
        panel.ConfigureForSale(Fish, 2, petVisualRecord: null, isRequired: false);
        // The space before the number keeps a longer price with the same last digits from
        // matching.
        Assert.EndsWith($" {2 * Fish.SellCost}", panel.SellAllButton.Price);
        Assert.Contains("This fish is not required by any pet", Texts);

        // With one fish left, selling all would be the same as selling one, so the button goes.
        panel.UpdateSellingAmount(1);
        Assert.False(panel.SellAllButton.IsActive);
    }

    [Theory]
    [InlineData(4, false, false, 1)]
    [InlineData(6, false, true, 0)]
    [InlineData(6, true, false, 0)]
    public void A_meal_can_be_fed_with_enough_fish_and_otherwise_says_where_to_get_it(int held, bool wasFed, bool canFeed, int tooltips)
    {
        var meal = Place(new FoodRequestItem());
        // Configured twice on purpose: the second call must replace all that the first has set.
        meal.Configure(Fish, 0, 6, wasFed: false);
        meal.Configure(Fish, held, 6, wasFed);
        Game.RunFrame();
        Game.Click(meal);
        Assert.Equal((canFeed, tooltips), (meal.CanFeed, Tooltips.Length));
        // A meal not yet fed shows a count such as a red 4/6 or a green 6/6, and a fed one shows
        // none.
        Assert.Equal(!wasFed, Texts.Contains($"<color={(canFeed ? "green" : "red")}>{held}</color>/6"));
    }

    [Fact]
    public void The_badge_of_a_pet_hides_its_check_mark_for_as_long_as_it_shows()
    {
        var cell = Screen.Put(new PetItemImage());
        cell.Configure(Pet.CreatePet(PetType.Tiger, 3)!, shouldShowNotification: true, isEquipped: false);
        // The cell has to remember that it is equipped while the badge covers the mark, as nobody
        // sets it again before the badge goes.
        cell.SetEquipped(true);
        Assert.False(cell.Mark.IsActive);
        cell.SetNotification(false);
        Assert.True(cell.Mark.IsActive);
    }

    [Fact]
    public void A_book_beyond_the_sixth_level_has_no_cover()
    {
        var cell = Place(new BookShopItemImage());
        BookRecord book = BookRecord.FromCSV()[0];
        // Level 6 is the last that must be accepted; 7 throws and names the level in its message.
        cell.Configure(book with { Level = 6 });
        Assert.Equal(
            "Mastery level not supported by BookVisual! 7",
            Assert.Throws<NotImplementedException>(() => cell.Configure(book with { Level = 7 })).Message);
    }

    /// <summary>
    /// Takes a real definition for all other values; the with expression makes a changed copy, so
    /// the definition read from the data stays as it was.
    /// </summary>
    static Sword SwordOf(int min, int max) =>
        new(ItemFactory.FromCSV().GetDefinition<SwordDefinition>(1) with { MinDamage = min, MaxDamage = max, AttackCooldown = 0.5f },
            AffixFlags.None);

    /// <summary>
    /// Sets width and anchor before the element joins the screen and returns it with its own type,
    /// ready for Configure.
    /// </summary>
    T Place<T>(T element) where T : Element
    {
        (element.Width, element.Anchor) = (560, Anchor.Centre);
        return Screen.Put(element);
    }
}
