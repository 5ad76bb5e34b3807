namespace CorvaneCore.Backend;

/// <summary>The deployments of a game's server. The preferences hold these names.</summary>
public enum EnvironmentType { None, Offline, Production, Staging, Development, Local, Custom }
