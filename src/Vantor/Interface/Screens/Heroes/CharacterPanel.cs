/*
 * Keeps one cell for each item of the bag, worn ones included, and lets a single selected item
 * decide what the page shows. Clicks on cells, outfit slots and the bag's background all end in
 * Select, which marks the cells, refreshes the bag and switches between the hero's values and the
 * item details. Scrap and Equip change the hero's data first and then clear the selection, so that
 * the page is redrawn from the new state. Configure must run before Activate, as it supplies the
 * hero and the items.
 */
using Vantor.Audio;
using Vantor.Combat;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The page with the hero's equipment and bag. An item that is chosen can be compared, put on or scrapped.</summary>
public sealed partial class CharacterPanel : HeroPanel
{
    /// <summary>
    /// Also holds the hidden cells of worn items, so CellOf finds those too; only Scrap removes a
    /// cell.
    /// </summary>
    readonly List<InventoryItemImage> _gridItems = [];

    CharacterData _hero = null!;
    ItemBag _items = null!;
    Action _onSeen = null!;
    Item? _selectedItem;

    /// <summary>The cell that the tutorial points at.</summary>
    InventoryItemImage? _suggested;

    /// <param name="onSeen">Hears that an item is no longer new.</param>
    public void Configure(CharacterData characterData, ItemBag items, Action onSeen)
    {
        (_hero, _items, _onSeen) = (characterData, items, onSeen);
        // Reversed, so the last item of the bag comes first on the shelf.
        _gridItems.AddRange(Enumerable.Reverse(items).Select(AddCell));
        foreach (InventoryItemImage slot in _outfit.Slots)
            slot.Clicked = _ => ToggleSelection(slot.Item);
        _bag.Clicked = _ =>
        {
            VantorAudio.HandleAudioEvent("ItemSelected");
            Select(null);
        };
        _scrap.Clicked = _ => Scrap(_selectedItem!);
        _equip.Clicked = _ => Equip(_selectedItem!);
    }

    public override void Activate(CancellationToken shown)
    {
        UpdateStats();
        Select(_selectedItem);
    }

    InventoryItemImage AddCell(Item item)
    {
        InventoryItemImage cell = _shelf.Cells.Put(new InventoryItemImage(CellSize).Gliding());
        cell.Configure(item, _hero.UnseenLootItems.Contains(item), !_hero.CanEquip(item), _hero.XpLevel < item.Definition.PowerLevel);
        cell.Clicked = _ => ToggleSelection(item);
        Mark(cell, InstructionTargetId.InventoryItem, TooltipDirection.Up, applies: () => cell == _suggested && !_equip.IsActive);
        return cell;
    }

    /// <summary>
    /// Throws if the item has no cell, so a cell must be looked up before it is removed from the
    /// list.
    /// </summary>
    InventoryItemImage CellOf(Item item) => _gridItems.Single(cell => cell.Item == item);

    /// <summary>
    /// A second click on the same item clears the selection. An empty slot passes null, which
    /// clears it in either case.
    /// </summary>
    void ToggleSelection(Item? item) => Select(item == _selectedItem ? null : item);

    void Select(Item? item)
    {
        _selectedItem = item;
        // Without the null check, empty slots would look selected whenever nothing is, since their
        // item is null as well.
        foreach (InventoryItemImage cell in _gridItems.Concat(_outfit.Slots))
            cell.IsSelected = item is not null && cell.Item == item;
        UpdateBag();

        // There are three cases: no item shows the values, a worn item shows its details beside
        // the figure, and an item from the bag shows both details, which then share the height
        // with Grow 1.
        bool isComparing = item is not null && !_hero.IsItemEquipped(item);
        _outfit.Arrange(showsFigure: !isComparing, showsExperience: item is null);
        (_values.IsActive, _equippedItemDetails.IsActive, _equippedItemDetails.Grow) = (item is null, item is not null, isComparing ? 1 : 0);
        _selectedItemDetails.IsActive = _scrap.IsActive = isComparing;
        (_hint.IsActive, _refusal.IsActive, _equip.IsActive) = (!isComparing, false, isComparing && _hero.CanEquip(item!));
        if (item is null)
            return;

        ShowDetails(item);
        _hero.MarkItemSeen(item);
        CellOf(item).IsNew = false;
        _onSeen();
    }

    void ShowDetails(Item item)
    {
        Item? worn = _hero.GetEquippedInSlotOf(item);
        _equippedItemDetails.Configure(worn, item, equipped: true);
        _selectedItemDetails.Configure(item, worn, equipped: false, showNonEquippableIndicator: !_hero.CanEquip(item));
        _refusal.Show(_hero, item);
        // The format writes a sign before any amount but zero: 25 becomes "+25", 0 stays "0".
        _scrap.Price = $"{RichText.Sprite("Coin")} {item.Definition.ScrapReward:+#;-#;0}";
    }

    void Scrap(Item item)
    {
        _items.Scrap(item);

        ResourceFlyerCanvas.Fly(_scrapRewardFlyer, item.Definition.ScrapReward);
        // The cell leaves the list before Select refreshes the bag, so the scrapped item can't be
        // suggested or looked at again.
        InventoryItemImage cell = CellOf(item);
        _gridItems.Remove(cell);
        Select(null);
        TakeAway(cell).Drop(this);
    }

    /// <summary>
    /// The refresh in Select may still count the vanishing cell. The second one, after the
    /// animation, lets the empty note appear when the last item was scrapped.
    /// </summary>
    async Task TakeAway(InventoryItemImage cell)
    {
        await cell.Vanish();
        UpdateBag();
    }

    void Equip(Item item)
    {
        // Read before PutOn, because afterwards the slot holds the new item.
        Item? former = _hero.GetEquippedInSlotOf(item);
        _hero.PutOn(item);

        UpdateStats();
        Select(null);
        // Relies on UpdateStats having put the new item into the outfit; Single throws if no slot
        // holds it. The former item's cell has been shown again by Select, so it can pop in.
        _outfit.Slots.Single(slot => slot.Item == item).DisplayEquippedParticles();
        if (former is not null)
            CellOf(former).PopIn().Drop();
    }

    /// <summary>
    /// Worn items keep their cells but are hidden. The suggestion is the first wearable item with
    /// the lowest key, and false sorts before true, so an item for an empty slot beats one that
    /// would replace another. It is null if nothing in the bag can be worn.
    /// </summary>
    void UpdateBag()
    {
        foreach (InventoryItemImage cell in _gridItems)
            cell.IsActive = !_hero.IsItemEquipped(cell.Item!);
        _shelf.Refresh();
        _actions.IsActive = !_shelf.IsEmpty;

        // Best of all is something for an empty slot.
        _suggested = _gridItems.Where(cell => cell.IsActive && _hero.CanEquip(cell.Item!))
            .MinBy(cell => _hero.GetEquippedInSlotOf(cell.Item!) is not null);
    }

    void UpdateStats()
    {
        CombatSpec spec = _hero.GetCombatSpec(isPetAlive: true);
        // Health and mana are single values, so both ends of the range are the same; only damage
        // has a real span.
        _health.Show(spec.MaxHealth, spec.MaxHealth);
        _mana.Show(spec.MaxMana, spec.MaxMana);
        _damage.Show(spec.MinDamage, spec.MaxDamage);
        _mana.IsActive = _hero.ManaIsAvailable();
        _outfit.Show(_hero);
    }
}
