namespace Tessary.Platform.Networking;

/// <summary>The words in which services pass on a failed request.</summary>
static class NetworkResponseExtensions
{
    /// <summary>Such as "ProtocolError (404)".</summary>
    public static string ErrorWithStatus<T>(this IPlatformNetworkResponse<T> response) => $"{response.Error?.Message} ({response.StatusCode})";
}
