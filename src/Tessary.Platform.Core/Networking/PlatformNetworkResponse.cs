namespace Tessary.Platform.Networking;

/// <summary>A response while the networking layer fills it in. Callers only see the interface.</summary>
public record struct PlatformNetworkResponse<T>(
    T? Data, byte[]? RawData, int StatusCode, NetworkResponseError? Error = null, Exception? DeserializationException = null)
    : IPlatformNetworkResponse<T>;
