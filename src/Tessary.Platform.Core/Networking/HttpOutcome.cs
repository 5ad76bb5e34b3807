namespace Tessary.Platform.Networking;

/// <summary>How a call has ended. The names of the errors are what callers are told.</summary>
public enum HttpOutcome
{
    Success,

    /// <summary>There was no line, or it broke, or time ran out.</summary>
    ConnectionError,

    /// <summary>The server answered with an error.</summary>
    ProtocolError,

    /// <summary>The answer is larger than any that a service gives.</summary>
    DataProcessingError,
}
