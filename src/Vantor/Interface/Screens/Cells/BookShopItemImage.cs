using Vantor.GameData;
using Vantor.Hero.Items;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cell of a mastery book: its cover and level, in a frame that gets richer with every second level.</summary>
public sealed class BookShopItemImage(float size = 116) : GoodsCell(size)
{
    public BookRecord Book { get; private set; } = null!;

    public static Rarity RarityOf(BookRecord book) => (Rarity)Math.Min(book.Level / 2, (int)Rarity.Legendary);

    public void Configure(BookRecord book)
    {
        (Book, Name, Level.Text) = (book, book.ShopName, $"{book.Level}");
        Show($"book_{book.MasteryType}".ToLowerInvariant(), RarityOf(book));
    }

    /// <summary>With its title and price.</summary>
    public void Configure(BookRecord book, int playerCoins)
    {
        Configure(book);
        ShowOffer(book.ShopName, book.Cost, playerCoins);
    }
}
