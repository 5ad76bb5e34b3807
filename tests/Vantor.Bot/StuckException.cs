namespace Vantor.Bot;

/// <summary>The player can't go on: his hero doesn't get any further, or a screen doesn't answer.</summary>
public sealed class StuckException(string message) : Exception(message);
