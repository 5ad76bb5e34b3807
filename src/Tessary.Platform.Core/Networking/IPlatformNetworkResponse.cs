namespace Tessary.Platform.Networking;

/// <summary>The outcome of one HTTP request. Trust its data only when it has neither an error nor a deserialization exception.</summary>
public interface IPlatformNetworkResponse<out T>
{
    T? Data { get; }

    /// <summary>The body as it was received, also where it is no JSON.</summary>
    byte[]? RawData { get; }

    /// <summary>The HTTP status, or a <see cref="NetworkError"/>.</summary>
    int StatusCode { get; }

    NetworkResponseError? Error { get; }
    Exception? DeserializationException { get; }
}
