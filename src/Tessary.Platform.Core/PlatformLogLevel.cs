namespace Tessary.Platform;

/// <summary>How much the services write to the log; each level includes those before it.</summary>
public enum PlatformLogLevel { Suppress = -1, Fatal, Error, Warn, Info, Debug, Trace }
