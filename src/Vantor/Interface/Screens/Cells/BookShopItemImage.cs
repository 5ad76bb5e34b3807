using Vantor.GameData;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cell of a mastery book: its cover and its level.</summary>
public sealed class BookShopItemImage(float size = 116) : MasteryBookVisual(size)
{
    public BookRecord Book { get; private set; } = null!;

    public void Configure(BookRecord book)
    {
        (Book, Name, Level.Text) = (book, book.ShopName, $"{book.Level}");
        Setup(book);
    }

    /// <summary>With its title and price.</summary>
    public void Configure(BookRecord book, int playerCoins)
    {
        Configure(book);
        ShowOffer(book.ShopName, book.Cost, playerCoins);
    }
}
