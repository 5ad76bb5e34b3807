namespace Vantor.LevelGenerator.Layout;

/// <summary>Quarter turns of a room, seen from above.</summary>
public enum GridRotation { None, Clockwise90, Clockwise180, Clockwise270 }
