namespace Karrow;

/// <summary>What has just happened to a connection.</summary>
public enum KarrowNetWorkState { Closed, Connecting, FailToConnect, Connected, Disconnected, Timeout, Error, Kicked }
