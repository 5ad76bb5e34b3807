/*
 * Builds the pet shop's window from its keeper and the panel that ShowDetails fills with the
 * chosen fish and the pet that eats it.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

partial class PetShop
{
    static readonly Keeper Tamsin = new("Tamsin's Pet Food", "place_square", "person_tamsin", Prose.PetShopGreeting, Prose.PetShopSoldOut);

    public static readonly Template<PetShop, Backdrop> Template =
        new("PetShop", (shop, backdrop) => shop.Build(backdrop, Tamsin, shop._fishItemInfoPanel));

    readonly FishItemInfoPanel _fishItemInfoPanel = new() { Grow = 1 };
}
