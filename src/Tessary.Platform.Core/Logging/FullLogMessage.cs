namespace Tessary.Platform.Logging;

/// <summary>A line for the local log, which has no envelope that would say whose it is.</summary>
public sealed record FullLogMessage : LogMessage
{
    public FullLogMessage(LogMessage message) : base(message) { }

    public string? ID { get; set; }
    public string? SessionID { get; set; }
    public string? PlayerID { get; set; }
    public string? ProjectName { get; set; }
    public string? ProjectVersion { get; set; }
}
