namespace Vantor.Desktop;

/// <summary>Something that the player can put right. The message is all that they need to see.</summary>
sealed class CannotPlayException(string message) : Exception(message);
