using Vantor.Gameplay.Sight;
using Vantor.LevelGenerator.Layout;

namespace Vantor.LevelGenerator;

/// <summary>Lets the hero see farther in rooms than in corridors, and smoothly so through a door.</summary>
public sealed class VisibilityRadiusMap : VisionRadiusController
{
    readonly HashSet<GridPoint> _roomCells = [];
    LevelGrid _grid = null!;   // set with the layout

    public void InitWithLayout(LevelGrid grid)
    {
        _grid = grid;
        _roomCells.UnionWith(grid.Rooms.Where(room => !room.IsCorridor).SelectMany(room => room.RoomDimensions.Cells()));
    }

    /// <summary>1 at the middle of a room's cell, 0 at that of any other, also far outside the level.</summary>
    public override float GetVisibilityFactor(Vector3 position)
    {
        Vector2 point = _grid.ToGrid(position) - new Vector2(0.5f);
        GridPoint cell = GridPoint.Containing(point);
        Vector2 share = point - cell.ToVector();
        return float.Lerp(Row(cell), Row(cell + GridPoint.Up), share.Y);

        float Row(GridPoint left) => float.Lerp(Value(left), Value(left + GridPoint.Right), share.X);
    }

    float Value(GridPoint cell) => _roomCells.Contains(cell) ? 1 : 0;
}
