namespace Vantor.LevelGenerator.Rooms;

/// <summary>A model that takes the place of another. Its turn adds to the other's, and its scale makes it fit there.</summary>
public sealed record StandIn(string Model, float Turn = 0, float Scale = 1)
{
    public RoomThing For(RoomThing thing) => thing with { Model = Model, Turn = thing.Turn + Turn, Scale = thing.Scale * Scale };
}
