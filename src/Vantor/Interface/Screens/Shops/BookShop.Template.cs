/*
 * Builds the book shop's window around its keeper and one pane of book details. The sold-out text
 * given here is replaced when OpenAsync runs.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

partial class BookShop
{
    static readonly Keeper Sorenza = new("Sorenza's Books", "place_archive", "person_sorenza", Prose.BookShopGreeting, Prose.BookShopSoldOut);

    public static readonly Template<BookShop, Backdrop> Template =
        new("BookShop", (shop, backdrop) => shop.Build(backdrop, Sorenza, shop._bookDetails));

    readonly BookDetails _bookDetails = new() { Grow = 1 };
}
