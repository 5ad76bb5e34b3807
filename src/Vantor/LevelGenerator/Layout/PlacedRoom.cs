namespace Vantor.LevelGenerator.Layout;

/// <summary>One room of what a <see cref="DoorToDoorSearch"/> has found.</summary>
/// <param name="Cells">What it covers, turned as it is.</param>
public sealed record PlacedRoom(int Id, RoomShape Shape, GridRotation Turn, GridRect Cells)
{
    /// <summary>Where the corner (0, 0) of its shape has come to lie: the point that it is turned about.</summary>
    public GridPoint Position => Cells.Min + GridPoint.Containing(Turn.RotatePositionInRect(Vector2.Zero, Shape.Size));

    /// <summary>Each is also listed by the room on its other side.</summary>
    public IReadOnlyList<RoomDoor> Doors { get; init; } = [];

    /// <summary>What its object is called, once it is known from which template it is built.</summary>
    public string NameWith(string? template) => $"Room {Id} ({Shape.Name}) @{Position.X},{Position.Y} {Turn}: {template ?? " procedural"}";

    /// <summary>On the grid.</summary>
    public Vector2 MiddleOf(RoomDoor door) => Position.ToVector() + ((door.From + door.To).ToVector() / 2);
}
