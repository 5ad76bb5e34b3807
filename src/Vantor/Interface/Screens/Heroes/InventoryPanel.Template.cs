/*
 * Builds the inventory page: tokens, fish shelf and baits stacked on the left, and a details
 * column of fixed width on the right. Tokens and shelf exist from the start, while Configure adds
 * the cells for fish and baits.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Heroes;

partial class InventoryPanel
{
    const float CellSize = 112, DetailsWidth = 480;

    /// <summary>
    /// One for each TokenKind in the order of its values, so a new kind appears here without
    /// further change.
    /// </summary>
    readonly NamedToken[] _tokens = [.. Enum.GetValues<TokenKind>().Select(kind => new NamedToken(kind))];
    /// <summary>
    /// The shelf has 8 × 3 = 24 sockets, in rows of 8 × 112 + 7 × 12 = 980 units.
    /// </summary>
    readonly CellShelf _fishShelf = new(
        columns: 8, rows: 3, CellSize, spacing: 12, new("fishing_rod", Prose.NoFish.Text))
    { Grow = 1 };
    readonly Row _baitRow = new() { Anchor = Anchor.Left, Spacing = 12 };
    readonly Label _noBaits = new(Prose.NoBaits.Text, Style.Body.At(23).In(Theme.Muted)) { Anchor = Anchor.Centre };
    /// <summary>
    /// Fills the same place as the fish details; Select keeps exactly one of the two active.
    /// </summary>
    readonly Board _noChoice = new("inset") { Anchor = Anchor.Fill, Padding = Theme.Far };
    readonly FishItemInfoPanel _fishItemInfoPanel = new FishItemInfoPanel { Anchor = Anchor.Fill }.PoppingUp();

    public InventoryPanel()
    {
        var tokens = new Row { Spacing = 12 };
        foreach (NamedToken token in _tokens)
            tokens.Children.Add(new Board("inset") { Grow = 1, Height = 100, Children = { token } });

        var shelf = new Column { Anchor = Anchor.Fill, Spacing = 12, Children = { new Label("Fish", Style.Heading), _fishShelf } };
        var stock = new Column { Grow = 1, Anchor = Anchor.Fill, Spacing = 12, Children = { tokens } };
        stock.Children.Add(new Board("inset") { Grow = 1, Padding = new(28, Theme.Gap, 4, Theme.Gap), Children = { shelf } });
        var baits = new Row { Anchor = Anchor.Fill, Spacing = Theme.Far, Children = { new Label("Baits", Style.Heading) { Width = 92 }, _baitRow } };
        // The row and the note share this board, and the note is active only while the row has no
        // children.
        stock.Children.Add(new Board("inset") { Height = CellSize + Theme.Far, Padding = new(28, 0), Children = { baits, _noBaits } });

        _noChoice.Children.Add(new EmptyNote("fish_silver_koi", Prose.FishHint.Text));
        Children.Add(stock);
        Children.Add(new Panel { Width = DetailsWidth, Anchor = Anchor.Fill, Children = { _noChoice, _fishItemInfoPanel } });
    }
}
