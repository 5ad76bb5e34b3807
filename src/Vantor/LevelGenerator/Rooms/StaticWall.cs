namespace Vantor.LevelGenerator.Rooms;

/// <summary>A wall that always stays.</summary>
public sealed class StaticWall : Wall;
