namespace CorvaneCore.Logging;

/// <summary>How much a message matters. As a threshold, <see cref="None"/> silences a logger.</summary>
public enum LogLevel { Trace, Debug, Information, Warning, Error, Critical, None }
