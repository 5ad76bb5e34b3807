namespace Karrow;

/// <summary>Where a client stands. One that has lost its connection is back at <see cref="Inited"/>.</summary>
public enum KarrowClientState { Inited, Connecting, Connected, Disconnecting, Unknown }
