using Vantor.LevelGenerator.Layout;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>A room that opens only at exits of its own, and is only given to nodes that suit it.</summary>
public sealed record CustomRoom
{
    /// <summary>The room in rooms.json that furnishes it.</summary>
    public required string Name { get; init; }

    /// <summary>The side of a cell, in metres.</summary>
    public int GridSize { get; init; } = 5;

    /// <summary>In cells, unturned.</summary>
    public GridPoint RoomSizeGrid { get; init; }

    public Vector2 RoomCenterOffset { get; init; }

    public Vector3 RoomCenterWorld => RoomCenterOffset.Raised();

    /// <summary>The models that stand in exits that are used.</summary>
    public IReadOnlyList<string> DoorTemplates { get; init; } = [];

    public RoomSelectionConditions SelectionConditions { get; init; } = new();

    public IReadOnlyList<CustomRoomExit> Exits { get; init; } = [];

    /// <summary>How many cells there are for encounters: those of its placement areas, or else all.</summary>
    public float AvailableArea => RoomDesign.All.GetValueOrDefault(Name) is { PlacementAreas: [_, ..] areas }
        ? areas.Sum(area => area.Width / GridSize * (area.Length / GridSize))
        : RoomSizeGrid.X * RoomSizeGrid.Y;

    /// <summary>The exits of the turned room, counted from its lower left corner, in the order of <see cref="Exits"/>.</summary>
    public IReadOnlyList<(GridPoint Tile, GridPoint Direction, CustomRoomExit Exit)> GetExitPositionsGrid(GridRotation rotation) =>
        [.. Exits.Select(exit => (rotation.RotateGridTileInRect(exit.Position, RoomSizeGrid), rotation.RotateDirection(exit.Direction), exit))];
}
