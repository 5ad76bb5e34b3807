namespace Vantor.LevelGenerator.Rooms;

/// <summary>A model that takes the place of another. Its turn adds to the other's, and its scale makes it fit there.</summary>
/// <param name="IsLitter">Rows of it would look like a mistake: only every third comes, each turned another way.</param>
public sealed record StandIn(string Model, float Turn = 0, float Scale = 1, bool IsLitter = false)
{
    /// <param name="nth">How many of the thing's kind stand in its room before it.</param>
    public RoomThing? For(RoomThing thing, int nth) => IsLitter && nth % 3 > 0
        ? null
        : thing with { Model = Model, Turn = thing.Turn + Turn + (IsLitter ? 100 * nth : 0), Scale = thing.Scale * Scale };
}
