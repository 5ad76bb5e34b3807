namespace Tessary.Platform.Networking;

/// <summary>How one attempt has ended.</summary>
public interface IPlatformWebRequestResponse
{
    byte[]? Data { get; }

    /// <summary>0 when no answer arrived.</summary>
    int StatusCode { get; }

    string? ErrorMessage { get; }

    /// <inheritdoc cref="NetworkResponseError.Reason"/>
    string? Reason { get; }

    bool IsError { get; }
    bool IsTimeout { get; }
}
