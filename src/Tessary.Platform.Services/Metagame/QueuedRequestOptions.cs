namespace Tessary.Platform.Metagame;

/// <summary>Whether a failure goes to the queue's error policy. If not, the next request is simply sent.</summary>
public record struct QueuedRequestOptions(bool ShouldHandleError = false);
