namespace Tessary.Platform.Metagame;

/// <summary>A request that waits in the connection's queue.</summary>
public record struct QueuedRequestMetadata(int Identifier, string Route, QueuedRequestOptions Options);
