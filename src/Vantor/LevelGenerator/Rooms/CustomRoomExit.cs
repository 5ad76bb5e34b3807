using Vantor.LevelGenerator.Layout;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>A place where a custom room can open: the cell before it and the way out, in the unturned room.</summary>
public sealed record CustomRoomExit(GridPoint Position, GridPoint Direction)
{
    public enum Intent { TowardsStart, AwayFromStart, Any }

    /// <summary>What stands there as long as no corridor arrives.</summary>
    public IReadOnlyList<RoomThing> EnableObjectsIfUnused { get; init; } = [];

    public bool UseOverridePositionForGuards { get; init; }

    /// <summary>Where the guards of this exit stand instead, in cells from the lower left corner.</summary>
    public Vector2 OverrideEncounterPosition { get; init; }

    public Intent IntendedDirection { get; init; } = Intent.Any;

    public bool IsTowardsStart => IntendedDirection != Intent.AwayFromStart;

    public bool IsAwayFromStart => IntendedDirection != Intent.TowardsStart;
}
