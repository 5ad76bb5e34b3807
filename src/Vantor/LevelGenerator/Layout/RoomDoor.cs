namespace Vantor.LevelGenerator.Layout;

/// <summary>A door as one <see cref="PlacedRoom"/> lists it: the edge of a cell, whose ends count from that room's position.</summary>
public sealed record RoomDoor(int FromRoom, int ToRoom, GridPoint From, GridPoint To)
{
    /// <summary>The same from both sides.</summary>
    public (int, int) Rooms => (Math.Min(FromRoom, ToRoom), Math.Max(FromRoom, ToRoom));

    public string Name => $"{FromRoom}->{ToRoom} ({From.X},{From.Y})->({To.X},{To.Y})";
}
