/*
 * Builds the equipment page as two columns: outfit, values and item details on the left, the bag
 * with its row of actions on the right. Everything is created here once, and Select and UpdateBag
 * in the other half of the class then switch elements on and off instead of rebuilding them.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Screens.Heroes;

partial class CharacterPanel
{
    const float CellSize = 108;

    readonly Outfit _outfit = new();
    readonly Row _values = new Row { Spacing = 10 }.PoppingUp();
    readonly ValueTile _health = new("heart", "Health"), _mana = new("mana", "Mana"), _damage = new("sword", "Damage");
    readonly InventoryItemDetails _selectedItemDetails = new InventoryItemDetails { Name = "Selected item", Grow = 1 }.PoppingUp();
    readonly InventoryItemDetails _equippedItemDetails = new InventoryItemDetails { Name = "Equipped item" }.PoppingUp();

    readonly Board _bag = new("inset") { Name = "Bag", Grow = 1, Padding = new(24, Theme.Gap, 4, 12) };
    /// <summary>
    /// That makes 7 × 5 = 35 sockets, in rows of 7 × 108 + 6 × 10 = 816 units.
    /// </summary>
    readonly CellShelf _shelf =
        new(columns: 7, rows: 5, CellSize, spacing: 10, new("bag", Prose.BagEmpty.Text));

    // It keeps its room without a selection, or the second half of a double click on an item could scrap it.
    readonly Row _actions = new() { Height = 72, Spacing = Theme.Gap };
    readonly Label _hint =
        new(Prose.BagHint.Text, Style.Body.At(24).In(Theme.Muted)) { Grow = 1, TextAlign = Align.Centre };
    readonly EquipRefusal _refusal = new() { Grow = 1 };
    readonly PushButton _scrap = new PushButton("Scrap") { Width = 300 }.PoppingUp();
    readonly PushButton _equip = new PushButton("Equip", Tone.Gold) { Grow = 1, Key = Engine.Key.Enter, Sound = "equip" }.PoppingUp();
    readonly ResourceFlyer _scrapRewardFlyer;

    public CharacterPanel()
    {
        Array.ForEach([_health, _mana, _damage], _values.Children.Add);
        _bag.Children.Add(_shelf);

        // All four share one row, and Select decides which are active: the hint alone when nothing
        // is compared, otherwise Scrap with either Equip or the refusal.
        Array.ForEach<Element>([_hint, _scrap, _refusal, _equip], _actions.Children.Add);
        Children.Add(new Column
        {
            Width = 620,
            Anchor = Anchor.Fill,
            Spacing = 12,
            Children = { _outfit, _values, _selectedItemDetails, _equippedItemDetails },
        });
        Children.Add(new Column { Grow = 1, Anchor = Anchor.Fill, Spacing = Theme.Gap, Children = { _bag, _actions } });

        // Set here and not at the field, since an initialiser can't read _scrap. The call also
        // gives the button its coin sound.
        _scrapRewardFlyer = PayCoinsFrom(_scrap);
        // This mark sets no condition of its own; the one on the suggested cell gives way while
        // Equip is active.
        Mark(_equip, InstructionTargetId.InventoryEquip, TooltipDirection.Down, applies: () => true);
    }
}
