using System.Collections.Specialized;

namespace Tessary.Platform.Networking;

/// <summary>JSON over HTTP.</summary>
public interface IPlatformNetworking
{
    /// <summary>
    /// Any thread may send. The callback runs exactly once: on the main thread after the last attempt, or at once for a refusal.
    /// Only a platform that is disposed takes nothing from any answer.
    /// </summary>
    /// <param name="options">Without them, those of the client.</param>
    void SendRequest<T>(
        HTTPMethod method, string url, PlatformNetworkingOptions? options = null, object? body = null,
        NameValueCollection? queryParams = null, NameValueCollection? headers = null, Action<IPlatformNetworkResponse<T>>? callback = null);
}
