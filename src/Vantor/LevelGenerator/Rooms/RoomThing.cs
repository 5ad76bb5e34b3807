namespace Vantor.LevelGenerator.Rooms;

/// <summary>One piece of furniture, in metres from the room's middle; its turn is in degrees.</summary>
/// <param name="Stays">The room is nothing without it, so it gives way neither to an encounter nor to the camera.</param>
public sealed record RoomThing(string Model, float X, float Z, float Turn = 0, float Scale = 1, float Y = 0, bool Stays = false);
