namespace Vantor.LevelGenerator;

/// <summary>The floors, walls and decorations of one kind of corridor.</summary>
public sealed record GeometryTemplates
{
    public IReadOnlyList<string> FloorTileTemplates { get; init; } = [];

    /// <summary>The first one also tells how thick walls are.</summary>
    public IReadOnlyList<string> WallTileTemplates { get; init; } = [];

    public IReadOnlyList<string> DecorationsFloor { get; init; } = [];

    public float TargetDecorationsPerSquare { get; init; }

    public bool RotateFloorToMatchCorridorDirection { get; init; }
}
