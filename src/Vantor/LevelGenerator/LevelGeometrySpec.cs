namespace Vantor.LevelGenerator;

/// <summary>What a location is built of. Floors, walls and decorations are named by their models, gates by their templates.</summary>
public sealed record LevelGeometrySpec
{
    /// <summary>The name of its entry in BuildingSets.json.</summary>
    public string BuildingSet { get; init; } = "";

    /// <summary>Every corridor takes one of these.</summary>
    public IReadOnlyList<GeometryTemplates> CorridorSets { get; init; } = [];

    /// <summary>The side of a cell, in metres.</summary>
    public int TileSize { get; init; }

    public IReadOnlyList<OutsideDecorationItem> OutsideDecorations { get; init; } = [];

    /// <summary>The height at which outside decorations stand.</summary>
    public float GroundLevel { get; init; }

    public float OutsideDecorationsPerSquare { get; init; }

    public string? MoonDoor { get; init; }
    public string? SunDoor { get; init; }
    public string? StarDoor { get; init; }
    public string? TreasureRoomDoor { get; init; }

    /// <summary>One wall serves both sides of an edge.</summary>
    public bool WallsAreTwoSided { get; init; } = true;
}
