namespace CorvaneCore.Network.Messages;

/// <summary>The server's yes to a <see cref="LoginRequest"/>. A no is a closed connection.</summary>
public sealed record LoginResponse;
