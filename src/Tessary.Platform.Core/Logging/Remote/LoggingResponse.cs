namespace Tessary.Platform.Logging.Remote;

/// <summary>The log service's answer, in which nothing is read.</summary>
public record LoggingResponse;
