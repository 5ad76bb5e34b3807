using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator.Layout;

/// <summary>The template that was chosen for a room: its name in rooms.json, and its fixed exits if it has such.</summary>
public sealed record RoomChoice(string Name, CustomRoom? Custom = null);
