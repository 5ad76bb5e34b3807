namespace CorvaneCore.Network.Messages;

/// <summary>Who is there: the players' names by their ids.</summary>
public sealed record ServerStatus(IReadOnlyDictionary<string, string> Players, string Message);
