namespace CorvaneCore.Network.Messages;

/// <summary>The first message of every client.</summary>
public sealed record LoginRequest(string ID, string Name);
