/*
 * Lays out the hero screen: a column of tabs at the left edge and a window whose body holds the
 * panels of all three tabs. The panels start inactive, and TurnPagesAsync activates the one whose
 * tab is open.
 */
using Vantor.Interface.Kit;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Screens.Heroes;

partial class HeroPopup
{
    public static readonly Template<HeroPopup, Backdrop> Template = new("Hero screen", (screen, backdrop) =>
    {
        (backdrop.Layering.Order, backdrop.Layering.IsModal) = (CanvasOrder.TownTabs, false);
        // A tab is 144 wide and the column starts 112 to the left, so about 32 units of it lie
        // behind the window.
        var edge = new Column { Anchor = Anchor.TopLeft, Margin = new(-112, 60, 0, 0), Spacing = 14 };
        foreach (HeroTab tab in screen.Tabs)
        {
            edge.Children.Add(tab);
            screen._window.Body.Children.Add(tab.Panel);
        }
        // The window comes after the tabs so that it covers their inner ends.
        backdrop.Children.Add(new Panel { Anchor = Anchor.Centre, Children = { edge, screen._window } });
        Mark(screen.CharacterTab, InstructionTargetId.Inventory, TooltipDirection.Down, () => !screen.CharacterTab.IsSelected);
        Mark(screen.PetsTab, InstructionTargetId.PetInventory, TooltipDirection.Down, () => !screen.PetsTab.IsSelected);
    });

    readonly Window _window = new(WindowSize.Large, "Hero", canClose: false);
    readonly CharacterPanel _characterPanel = new();
    readonly PetsPanel _petsPanel = new();
    readonly InventoryPanel _inventoryPanel = new();

    /// <summary>
    /// Created on first use, since an initialiser could not read the panel fields, and then kept.
    /// Each read must return the same tab, as the pages are compared by reference.
    /// </summary>
    HeroTab CharacterTab => field ??= new("Hero", "helmet", Key.Digit1, _characterPanel);
    HeroTab PetsTab => field ??= new("Pets", "pet_attack", Key.Digit2, _petsPanel);
    HeroTab InventoryTab => field ??= new("Inventory", "fish_silver_koi", Key.Digit3, _inventoryPanel);
    /// <summary>
    /// The order is the meaning of the hero's saved page index: 0 is equipment, 1 pets, 2
    /// inventory.
    /// </summary>
    HeroTab[] Tabs => [CharacterTab, PetsTab, InventoryTab];
}
