/*
 * Keeps loot cells in a grid inside a scroll list. Fill adds the cells, sets the height by their
 * number and lets Gather choose the columns. It clears nothing, so a second call adds to the
 * first. PopInCells reveals the cells in order, and Remove takes one away and gathers the rest.
 */
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Popups;

/// <summary>The finds of a run in centred rows. Beyond two rows it scrolls.</summary>
public sealed class LootShelf : Element
{
    const int PerRow = 5, RowsShown = 2;
    const float Spacing = 26, Rim = 12, Foot = 4;

    readonly Grid _grid = new() { Anchor = Anchor.Top, Spacing = Spacing, Margin = new(Theme.Inner, Rim, 0, Foot) };
    readonly float _cellSize;

    public LootShelf(float cellSize)
    {
        _cellSize = cellSize;
        Children.Add(new ScrollList { Anchor = Anchor.Fill, Items = { Children = { new Panel { Children = { _grid } } } } });
    }

    public IReadOnlyList<GoodsCell> Cells => [.. _grid.Children.Cast<GoodsCell>()];

    /// <summary>Items first, then books. It keeps its height when cells are taken away later.</summary>
    public void Fill(IEnumerable<Item> items, IEnumerable<BookRecord> books, Action<InventoryItemImage, Item> showItem)
    {
        foreach (Item item in items)
            showItem(_grid.Put(new InventoryItemImage(_cellSize)), item);
        foreach (BookRecord book in books)
            _grid.Put(new BookShopItemImage(_cellSize)).Configure(book);

        // Rounds up, then clamps: 7 cells need 2 rows, 12 would need 3 but get 2, and an empty
        // shelf keeps the height of 1.
        int rows = Math.Clamp((_grid.Children.Count + PerRow - 1) / PerRow, 1, RowsShown);
        Height = (rows * (_cellSize + Spacing)) - Spacing + Rim + Foot;
        Gather();
    }

    public void PopInCells()
    {
        // The turn stops growing at 20, so from the eleventh cell on they share one turn and a
        // long list doesn't keep the player waiting.
        foreach ((int place, GoodsCell cell) in Cells.Index())
            cell.Reveal(turn: Math.Min(2 * place, 20));
    }

    public void Remove(GoodsCell cell)
    {
        cell.DestroyNow();
        // Gather counts the children, so the cell has to be gone first.
        Gather();
    }

    /// <summary>Two rows share the cells evenly.</summary>
    void Gather()
    {
        int count = _grid.Children.Count;
        // 7 cells give 4 columns. From 11 on the limit of 5 holds, and a third row begins.
        _grid.Columns = count <= PerRow ? count : Math.Min((count + 1) / 2, PerRow);
    }
}
