namespace Tessary.Platform.Attribution;

/// <summary>The attribution library's number for the only level at which the platform runs it.</summary>
public enum AttributionLogLevel { Suppress = 7 }
