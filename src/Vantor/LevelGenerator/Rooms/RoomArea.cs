namespace Vantor.LevelGenerator.Rooms;

/// <summary>A piece of a room's floor, in metres from the room's middle.</summary>
public sealed record RoomArea(float X, float Z, float Width, float Length, float Height = 0);
