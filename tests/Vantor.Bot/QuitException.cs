namespace Vantor.Bot;

/// <summary>Unwinds whatever the player is doing when he closes the game on a whim.</summary>
public sealed class QuitException() : Exception("He closes the game without a warning.");
