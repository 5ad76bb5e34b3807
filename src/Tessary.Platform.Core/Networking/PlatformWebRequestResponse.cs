namespace Tessary.Platform.Networking;

/// <inheritdoc cref="IPlatformWebRequestResponse"/>
public sealed record PlatformWebRequestResponse(
    byte[]? Data, int StatusCode, string? ErrorMessage, bool IsError, bool IsTimeout, string? Reason = null)
    : IPlatformWebRequestResponse;
