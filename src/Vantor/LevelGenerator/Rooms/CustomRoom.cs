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

    /// <summary>The models that stand in exits that are used.</summary>
    public IReadOnlyList<string> DoorTemplates { get; init; } = [];

    /// <summary>It is a stage, with its back wall at +z: the level is turned so that the camera looks at that wall.</summary>
    public bool FacesCamera { get; init; }

    public RoomSelectionConditions SelectionConditions { get; init; } = new();

    public IReadOnlyList<CustomRoomExit> Exits { get; init; } = [];

    /// <summary>Where encounters may stand; without any, in the whole room.</summary>
    public IReadOnlyList<RoomArea> PlacementAreas { get; init; } = [];

    /// <summary>How many cells there are for encounters.</summary>
    public float AvailableArea =>
        PlacementAreas.Count == 0 ? RoomSizeGrid.X * RoomSizeGrid.Y : PlacementAreas.Sum(area => area.Width / GridSize * (area.Length / GridSize));

    /// <summary>The exits of the turned room, counted from its lower left corner, in the order of <see cref="Exits"/>.</summary>
    public IReadOnlyList<(GridPoint Tile, GridPoint Direction, CustomRoomExit Exit)> GetExitPositionsGrid(GridRotation rotation) =>
        [.. Exits.Select(exit => (rotation.RotateGridTileInRect(exit.Position, RoomSizeGrid), rotation.RotateDirection(exit.Direction), exit))];
}
