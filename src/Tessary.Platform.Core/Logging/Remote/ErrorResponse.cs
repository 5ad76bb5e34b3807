using System.Text.Json.Serialization;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Logging.Remote;

/// <summary>Why an upload has failed.</summary>
public sealed record ErrorResponse : LoggingResponse
{
    /// <summary>The status of the answer; 0 when nothing was sent.</summary>
    [JsonPropertyName("code")]
    public int Code { get; init; }

    [JsonPropertyName("message")]
    public string? Message { get; init; }

    /// <summary>The callback of an upload, which tells one of the two.</summary>
    internal static Action<IPlatformNetworkResponse<T>> Choosing<T>(Action<ErrorResponse>? onFail, Action? onSuccess) => response =>
    {
        if (response.Error is { } error)
            onFail?.Invoke(new() { Code = response.StatusCode, Message = error.Message });
        else
            onSuccess?.Invoke();
    };
}
