using System.Text.Json.Serialization;

namespace Tessary.Platform.Logging;

/// <summary>One line of the services' log, with where it came from.</summary>
public record LogMessage
{
    /// <summary>In universal time.</summary>
    public DateTime ClientTimestamp { get; set; }

    public string? ErrorMessage { get; set; }
    public string? StackTrace { get; set; }
    public PlatformLogLevel Level { get; set; }
    public string? Message { get; set; }
    public string? FunctionName { get; set; }
    public string? Filename { get; set; }
    public int LineNumber { get; set; }

    /// <summary>The logger's own fields, not a copy: one that is added later shows in a line that still waits for its upload.</summary>
    [JsonConverter(typeof(FieldsConverter))]
    public SortedList<string, object?>? Metadata { get; set; }
}
