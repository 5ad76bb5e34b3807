namespace Vantor.LevelGenerator.Layout;

/// <summary>A rectangle that a <see cref="DoorToDoorSearch"/> may use any number of times, in any turn, with doors anywhere. In cells.</summary>
public sealed record RoomShape(int Width, int Height)
{
    public string Name => $"{Width}x{Height}";

    public GridPoint Size => new(Width, Height);
}
