/*
 * Sells a list of books that the caller has picked, with no roll, timer or refresh. OpenAsync must
 * set the books and the sold-out text before Serve, which lays out the cards from them. Each
 * purchase goes through Sell to the hero, and the base screen then takes the card away.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Shops;

/// <summary>The archivist sells the next book of each mastery. A bought book is still to be learned, with points.</summary>
public sealed partial class BookShop : ShopScreen<BookRecord, BookShopItemImage>
{
    IReadOnlyList<BookRecord> _books = [];

    public Task OpenAsync(CharacterData characterData, IReadOnlyList<BookRecord> books, CancellationToken token)
    {
        _books = books;
        SayWhatCouldFillTheShelf(characterData);
        return Serve(characterData, restocking: null, token);
    }

    protected override IEnumerable<Offer<BookRecord>> GetOffers() => _books.Select((book, slot) => new Offer<BookRecord>(slot, book, book.Cost));

    protected override BookShopItemImage CreateCell(float size) => new(size);

    protected override void ShowOffer(BookShopItemImage cell, Offer<BookRecord> offer) => cell.Configure(offer.Goods, Hero.Coins);

    protected override void ShowDetails(BookRecord goods) => _bookDetails.Configure(goods);

    protected override BottomBarButton HomeOn(BottomBar bar) => bar.MasteryButton;

    protected override void Sell(Offer<BookRecord> offer)
    {
        Hero.BuyBook(offer.Goods);
        // Buying can change which books the hero may get next, so the text is worked out again
        // before the base screen may show it.
        SayWhatCouldFillTheShelf(Hero);
    }

    /// <summary>
    /// The cases go in order: books are still available to the hero, a later level will bring some,
    /// or neither. The level is asked for when none are available.
    /// </summary>
    void SayWhatCouldFillTheShelf(CharacterData hero) => SoldOutLabel.Text =
        hero.GetAvailableBooks().Count > 0 ? Prose.BookShopSoldOut.Text
        : hero.GetNextBookLevel() is { } level ? string.Format(Prose.BookShopWaitsForLevel.Text, level)
        : Prose.BookShopAllFound.Text;
}
