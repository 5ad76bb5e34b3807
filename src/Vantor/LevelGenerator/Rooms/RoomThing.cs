namespace Vantor.LevelGenerator.Rooms;

/// <summary>One piece of furniture, in metres from the room's middle; its turn is in degrees.</summary>
public sealed record RoomThing(string Model, float X, float Z, float Turn = 0, float Scale = 1, float Y = 0);
