namespace Vantor.LevelGenerator.Rooms;

/// <summary>What belongs to one removable piece of a room's wall, whose middle lies so many metres from that of the room.</summary>
public sealed record RoomWall(float X, float Z)
{
    /// <summary>The floor that is shut off while the wall stands, in place of that under the wall itself.</summary>
    public RoomArea? BlockerOverride { get; init; }

    public RoomThing[] ObjectsToActivateOnWallRemoval { get; init; } = [];

    public RoomThing[] ObjectsToDeactivateOnWallRemoval { get; init; } = [];
}
