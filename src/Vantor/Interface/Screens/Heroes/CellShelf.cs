using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>Cells in rows that scroll. Faint sockets fill the rows that can be seen, so a few cells don't float in the dark.</summary>
public sealed class CellShelf : Element
{
    readonly Grid _sockets;
    readonly EmptyNote _emptyNote;

    /// <param name="rows">How many fit without scrolling.</param>
    /// <param name="emptyNote">Stands there instead, while no cell is shown.</param>
    public CellShelf(int columns, int rows, float cellSize, float spacing, EmptyNote emptyNote)
    {
        (Anchor, _emptyNote) = (Anchor.Fill, emptyNote);
        _sockets = new() { Columns = columns, Spacing = spacing, Opacity = 0.3f, IgnoresPointer = true };
        for (int i = 0; i < columns * rows; i++)
            _sockets.Children.Add(new Board("slot_empty") { Width = cellSize, Height = cellSize });
        Cells = new() { Name = "Cells", Columns = columns, Spacing = spacing };
        var layers = new Panel { Anchor = Anchor.Top, Children = { _sockets, Cells } };
        Children.Add(new ScrollList { Anchor = Anchor.Fill, Items = { Children = { layers } } });
        Children.Add(emptyNote);
    }

    public Grid Cells { get; }

    public bool IsEmpty => _emptyNote.IsActive;

    /// <summary>To be called when cells were added, removed, shown or hidden.</summary>
    public void Refresh()
    {
        _sockets.IsActive = Cells.Children.Any(cell => cell.IsActive);
        _emptyNote.IsActive = !_sockets.IsActive;
    }
}
