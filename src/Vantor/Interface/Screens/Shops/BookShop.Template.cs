using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

partial class BookShop
{
    static readonly Keeper Sorenza = new(
        "Sorenza's Books", "place_archive", "person_sorenza",
        Greeting: "Click a book to read its back.\nThe inside costs money.",
        SoldOut: "No books for you today. Sorenza finds harder ones as your level rises.");

    public static readonly Template<BookShop, Backdrop> Template =
        new("BookShop", (shop, backdrop) => shop.Build(backdrop, Sorenza, shop._bookDetails));

    readonly BookDetails _bookDetails = new() { Grow = 1 };
}
