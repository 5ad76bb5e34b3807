/*
 * Fills a showcase board for one mastery book; the public constructor makes the cell and hands it
 * to the private one, so the base can lay it out while this class keeps a typed reference.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>What a book teaches, and with which points.</summary>
public sealed class BookDetails : Showcase
{
    readonly BookShopItemImage _cell;
    readonly Label _description, _unlock;

    public BookDetails() : this(new BookShopItemImage(CellSize)) { }

    BookDetails(BookShopItemImage cell) : base(cell)
    {
        _cell = cell;
        (_description, _unlock) = (AddLine(Style.Body.At(25)), AddLine(Style.Strong.In(Theme.Gold)));
    }

    public void Configure(BookRecord book)
    {
        // A level outside 0 to 6 throws here, before the title and the lines change.
        _cell.Configure(book);
        ShowTitle(book.ShopName, MasteryBookVisual.RarityOf(book));
        _description.Text = book.ShopDescription;
        _unlock.Text = $"Unlock with {book.Category.PointSprite} {book.Category.Title} Mastery Points!";
    }
}
