namespace Vantor.LevelGenerator;

/// <summary>The draws of a seed have led a stage into a dead end. Nothing is broken, and the next seed may do better.</summary>
public sealed class UnluckySeedException(string message) : Exception(message);
