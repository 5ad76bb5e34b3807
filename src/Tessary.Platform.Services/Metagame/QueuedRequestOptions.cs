namespace Tessary.Platform.Metagame;

/// <summary>Whether a server error holds up the queue until the game has handled it.</summary>
public readonly record struct QueuedRequestOptions(bool ShouldHandleError = false);
