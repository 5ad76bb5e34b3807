/*
 * Shows item, fish, bait, book, pet and token cells in two rows, with a row of details panels
 * below, on a single sheet. Build creates the veteran sample hero first, because the helper
 * methods read the hero's belongings from PlayerState. The helpers return configured elements,
 * which Line and Stack gather into rows and columns.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Prototypes.Interface;

namespace Vantor.Prototypes.Screens;

/// <summary>The cells and details panels that the screens share, in all their states.</summary>
public static class CellScene
{
    /// <summary>
    /// The veteran suits this scene because it has a ring, boots, three pets and spare items, which
    /// the cells and panels below rely on.
    /// </summary>
    public static void Build(Scene scene)
    {
        CharacterData hero = SampleHero.Veteran.Create();
        FishRecord fish = FishRecord.GetAllFishes()[^1];
        Row cells = Line([.. Items(hero.Weapon), .. Others(fish)]);
        Row tokens = Line([.. Enum.GetValues<TokenKind>().Select(kind => With(new TokenPill(kind), pill => pill.Show(hero)))]);
        KitScenes.Sheet(scene, new Column { Anchor = Anchor.Centre, Spacing = Theme.Far, Children = { cells, tokens, Panels(hero, fish) } });
    }

    /// <summary>
    /// Goes from an empty cell, which gets null and falls back on its icon, through a worn item and
    /// one with every warning switched on, to loot that is not yet identified.
    /// </summary>
    static Element[] Items(Item item) =>
    [
        With(new InventoryItemImage(emptyIcon: "ring"), cell => cell.Configure(null)),
        With(new InventoryItemImage { IsEquipped = true }, cell => cell.Configure(item)),
        With(new InventoryItemImage(), cell => cell.Configure(item, isNew: true, showNotEquippable: true, showLevelRequirementNotMet: true)),
        With(new InventoryItemImage(), cell => cell.ConfigureForUnidentifiedLoot(item)),
    ];

    /// <summary>
    /// The pet at index 0 is marked as equipped because SampleHero puts the companion first and
    /// equips that one. For the veteran this is the tiger, and the dragon at index 1 gets the
    /// notification.
    /// </summary>
    static Element[] Others(FishRecord fish) =>
    [
        With(new FishItem(), cell => cell.Configure(fish, 128)),
        .. BaitRecord.FromCSV().Select(bait => With(new BaitItem(), cell => cell.ConfigureForInventory(bait, 12))),
        With(new BookShopItemImage(), cell => cell.Configure(BookRecord.FromCSV()[^1])),
        .. PlayerState.Pets.Select((pet, i) =>
            With(new PetItemImage(), cell => cell.Configure(pet, shouldShowNotification: i == 1, isEquipped: i == 0))),
    ];

    /// <summary>
    /// The first panel compares the last weapon in the bag with the worn one. The fish must have at
    /// least one eater, since First throws on an empty sequence.
    /// </summary>
    static Row Panels(CharacterData hero, FishRecord fish) => Line(
        Stack(
            With(new InventoryItemDetails(), panel => panel.Configure(PlayerState.Items.OfType<Weapon>().Last(), hero.Weapon, equipped: false)),
            With(new InventoryItemDetails(), panel => panel.Configure(hero.Ring, null, equipped: true)),
            With(new InventoryItemDetails(), panel => panel.Configure(null, hero.Boots, equipped: false))),
        Stack(With(new FishItemInfoPanel(), panel => panel.ConfigureForSale(fish, 128, FishRecord.GetEaters(fish).First(), isRequired: true))),
        Stack(
            With(new FoodRequestItem(), meal => meal.Configure(fish, 5, 3, wasFed: false)),
            With(new FoodRequestItem(), meal => meal.Configure(fish, 5, 3, wasFed: true)),
            With(new FoodRequestItem(), meal => meal.Configure(fish, 0, 2, wasFed: false))));

    /// <summary>
    /// Returns the same element it configures, so that a cell can be created and set up inside a
    /// collection expression.
    /// </summary>
    static T With<T>(T element, Action<T> configure)
    {
        configure(element);
        return element;
    }

    /// <summary>
    /// The parts become children in the order given, so the order of the arguments is the order on
    /// screen.
    /// </summary>
    static Row Line(params Element[] parts) =>
        With(new Row { Spacing = Theme.Inner, Gather = Align.Centre }, row => Array.ForEach(parts, row.Children.Add));

    /// <summary>
    /// The fixed width gives the panels of all three columns the same room.
    /// </summary>
    static Column Stack(params Element[] parts) =>
        With(new Column { Width = 560, Spacing = Theme.Gap }, column => Array.ForEach(parts, column.Children.Add));
}
