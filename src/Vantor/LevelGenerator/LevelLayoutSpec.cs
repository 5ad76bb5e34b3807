using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator;

/// <summary>Which rooms a location has, how far apart they lie, and what its corridors try to avoid. Lengths are in cells.</summary>
public sealed record LevelLayoutSpec
{
    public int RoomSizeMin { get; init; }
    public int RoomSizeMax { get; init; }
    public int SpaceBetweenRoomsMin { get; init; }
    public int SpaceBetweenRoomsMax { get; init; }

    /// <summary>No stage reads it.</summary>
    public int CorridorExpansionIterationCount { get; init; }

    /// <summary>Must be 0 for a location that is played: a room without a template can be placed, but not built.</summary>
    public float FreeformRoomSpawnChance { get; init; } = 0.5f;

    public float CorridorStepBaseWeight { get; init; } = 1;
    public float CorridorStepTurnWeight { get; init; } = 2;
    public float CorridorTileBaseWeight { get; init; } = 1;

    /// <summary>The cost of a door in the corner of a room.</summary>
    public float CorridorTileRoomCornerWeight { get; init; } = 3;

    public IReadOnlyList<TemplateRoom> TemplateRooms { get; init; } = [];

    public IReadOnlyList<CustomRoomDefinition> CustomRooms { get; init; } = [];

    /// <summary>A furnished room that can open on any side.</summary>
    /// <param name="MaxCount">How often one level may have it; 0 for any number.</param>
    /// <param name="RoomTemplate">Its name in rooms.json.</param>
    public sealed record TemplateRoom(int Width, int Length, int MaxCount, string? RoomTemplate)
    {
        public int Area => Width * Length;
    }

    /// <summary>A room with fixed exits, and how likely a level is to have it.</summary>
    /// <param name="MaxCount">To how many nodes it is offered; 0 for all that fit.</param>
    public sealed record CustomRoomDefinition(CustomRoom RoomTemplate, int MaxCount = 0, float OddsPerDungeon = 1, float OddsPerRoom = 1);
}
