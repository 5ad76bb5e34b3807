using Vantor.GameData;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cover of a mastery book, in a frame that gets richer with every second level.</summary>
public class MasteryBookVisual(float size) : GoodsCell(size)
{
    const int LastLevel = 6;

    public static Rarity RarityOf(BookRecord book) => (Rarity)Math.Min(book.Level / 2, (int)Rarity.Legendary);

    /// <summary>A book that is still to be found is only a shadow in an empty frame.</summary>
    public void Setup(BookRecord book, bool isFound = true)
    {
        if (book.Level is < 0 or > LastLevel)
            throw new NotImplementedException($"Mastery level not supported by BookVisual! {book.Level}");
        Show($"book_{book.MasteryType}".ToLowerInvariant(), isFound ? RarityOf(book) : null);
    }
}
