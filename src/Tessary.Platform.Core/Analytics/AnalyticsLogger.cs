namespace Tessary.Platform.Analytics;

/// <summary>A logger's name and its switch, for a game that lists loggers in its settings.</summary>
public sealed record AnalyticsLogger(string Logger, bool Enable);
