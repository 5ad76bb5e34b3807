/*
 * Builds the bait shop's window by handing the shared Build its keeper and the one pane that
 * ShowDetails fills for the chosen bait.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

partial class BaitShop
{
    static readonly Keeper Ebb = new("Ebb's Baits", "place_river", "person_fisherman", Prose.BaitShopGreeting, Prose.BaitShopSoldOut);

    public static readonly Template<BaitShop, Backdrop> Template = new("BaitShop", (shop, backdrop) => shop.Build(backdrop, Ebb, shop._baitDetails));

    readonly BaitDetails _baitDetails = new() { Grow = 1 };
}
