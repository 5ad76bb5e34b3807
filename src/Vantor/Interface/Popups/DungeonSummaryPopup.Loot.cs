/*
 * Lets the player sort the finds in a loop: SortLootAsync waits for the first of the clicks that
 * Choices offers, runs its answer and asks again, until the return button is clicked. Select keeps
 * _selected, the marked cell and the cards at the side in step. Equip and Scrap both end by
 * clearing the selection.
 */
using Vantor.Hero.Items;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Popups;

// A chosen find is described right of the window, above what the hero wears in its place.
partial class DungeonSummaryPopup
{
    GoodsCell? _selected;

    async Task SortLootAsync(CancellationToken token)
    {
        // Choices is listed anew on every pass, so the equip and scrap buttons take part only
        // while an item is selected, and a scrapped cell drops out. The null answer of the return
        // button doesn't match the pattern and ends the loop.
        while (await FirstOf(token, [.. Choices()]) is { } answer)
            answer();
    }

    /// <summary>The way out is the one without an answer.</summary>
    IEnumerable<(Func<CancellationToken, Task> Wait, Action? Answer)> Choices()
    {
        yield return (_return.NextClick, null);
        // The comparison runs at the click: a second click on the selected cell passes null and so
        // clears the selection.
        foreach (GoodsCell cell in _shelf.Cells)
            yield return (cell.NextClick, () => Select(cell == _selected ? null : cell));
        if (_selected is InventoryItemImage { Item: { } item } find)
        {
            yield return (_equip.NextClick, () => Equip(find, item));
            yield return (_scrap.NextClick, () => Scrap(find, item));
        }
    }

    void Select(GoodsCell? cell)
    {
        _selected = cell;
        foreach (GoodsCell other in _shelf.Cells)
            other.IsSelected = other == cell;

        // All cards are hidden first, so a null cell leaves the side empty and no card of the last
        // choice stays behind.
        _findDetails.IsActive = _wornDetails.IsActive = _findActions.IsActive = _bookDetails.IsActive = false;
        if (cell is InventoryItemImage { Item: { } item } find)
        {
            Compare(item);
            _hero.MarkItemSeen(item);
            find.IsNew = false;
        }
        else if (cell is BookShopItemImage book)
        {
            _bookDetails.Configure(book.Book);
            _bookDetails.Reveal();
            _hero.MarkBookSeen(book.Book);
        }
    }

    void Compare(Item find)
    {
        Item? worn = _hero.GetEquippedInSlotOf(find);
        if (worn is not null)
        {
            _wornDetails.Configure(worn, find, equipped: true);
            _wornDetails.Reveal();
        }
        // A find that the hero already wears has its card as the worn item, so the second card and
        // the buttons stay hidden.
        if (worn == find)
            return;

        bool fits = _hero.CanEquip(find, out string refusal);
        _findDetails.Configure(find, worn, equipped: false, showNonEquippableIndicator: !fits);
        (_equip.IsActive, _refusal.IsActive, _refusal.Text) = (fits, !fits, refusal);
        // Writes the sign as well: 25 becomes "+25", and 0 stays "0".
        _scrap.Price = $"{find.Definition.ScrapReward:+#;-#;0}";
        _findDetails.Reveal();
        _findActions.Reveal();
    }

    void Equip(InventoryItemImage cell, Item item)
    {
        _hero.PutOn(item);

        // Every item cell is asked again, because the new item may have replaced another find on
        // the shelf.
        foreach (InventoryItemImage other in _shelf.Cells.OfType<InventoryItemImage>())
            other.IsEquipped = _hero.IsItemEquipped(other.Item!);
        cell.DisplayEquippedParticles();
        Select(null);
    }

    void Scrap(InventoryItemImage cell, Item item)
    {
        _bag.Scrap(item);
        // This is the list that OpenAsync counts at the end, so a scrapped item must leave it as
        // well as the bag.
        _loot.Remove(item);

        _shelf.Remove(cell);
        Select(null);
        ShowWhetherEmpty();
    }
}
