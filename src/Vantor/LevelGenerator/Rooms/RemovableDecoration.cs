namespace Vantor.LevelGenerator.Rooms;

/// <summary>Marks a decoration that is hidden when it lies in an encounter's ring.</summary>
public sealed class RemovableDecoration : Component;
