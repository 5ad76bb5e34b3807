/*
 * Measuring and arranging both work out the cell size anew from the room they get, then count the
 * shown children, so that a child's index alone decides its cell.
 */
namespace Engine;

/// <summary>Children in rows of equal cells. The largest child decides their size.</summary>
public class Grid : Element
{
    /// <summary>
    /// At least 1, since CellSize and CornerOf divide by it.
    /// </summary>
    public int Columns { get; set => Change(ref field, Math.Max(1, value)); } = 1;
    public float Spacing { get; set => Change(ref field, value); }

    private protected override Vector2 MeasureContent(Vector2 room)
    {
        Vector2 cell = CellSize(room), end = Vector2.Zero;
        int index = 0;
        foreach (Element _ in Shown)
            end = Vector2.Max(end, CornerOf(index++, cell) + cell);
        return end;
    }

    private protected override void ArrangeContent(Box room)
    {
        Vector2 cell = CellSize(room.Size);
        int index = 0;
        foreach (Element child in Shown)
            child.Arrange(new(room.Corner + CornerOf(index++, cell), cell), child.Anchor);
    }

    /// <summary>
    /// Cells share the width with the gaps between them: 320 units, 3 columns and a Spacing of 10
    /// offer each child 330 / 3 - 10 = 100.
    /// </summary>
    Vector2 CellSize(Vector2 room) => base.MeasureContent(room with { X = ((room.X + Spacing) / Columns) - Spacing });

    Vector2 CornerOf(int index, Vector2 cell)
    {
        (int row, int column) = Math.DivRem(index, Columns);
        return new Vector2(column, row) * (cell + new Vector2(Spacing));
    }
}
