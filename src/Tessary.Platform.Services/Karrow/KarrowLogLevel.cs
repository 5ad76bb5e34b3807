namespace Karrow;

/// <summary>The least that the transport tells the log.</summary>
public enum KarrowLogLevel { Debug, Info, Warn, Error, Disable }
