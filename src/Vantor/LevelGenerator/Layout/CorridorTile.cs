namespace Vantor.LevelGenerator.Layout;

/// <summary>A cell, and what it costs a corridor to enter it.</summary>
public readonly record struct CorridorTile(GridPoint GridSlot, float Weight)
{
    public GridRect Rect => GridRect.At(GridSlot, new(1, 1));

    public override string ToString() => $"Tile: ({GridSlot.X}, {GridSlot.Y}), w={Weight}";
}
