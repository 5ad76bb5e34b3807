/*
 * Builds the smithy's window with three elements in the details column: the chosen item, the worn
 * one below it for comparison, and the refusal. ShowDetails fills all three together, so they
 * describe the same choice.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

partial class Shop
{
    static readonly Keeper Pell = new("Pell's Smithy", "place_smithy", "person_pell", Prose.SmithyGreeting, Prose.SmithySoldOut);

    public static readonly Template<Shop, Backdrop> Template =
        new("Shop", (shop, backdrop) => shop.Build(backdrop, Pell, shop._selectedItemDetails, shop._equippedItemDetails, shop._refusal));

    readonly InventoryItemDetails _selectedItemDetails = new() { Name = "Selected item", Grow = 1 };
    readonly InventoryItemDetails _equippedItemDetails = new() { Name = "Equipped item", Grow = 1 };
    readonly EquipRefusal _refusal = new();
}
