/*
 * Gathers the address, headers and body of one attempt, which SendWebRequest turns into an
 * HttpCall for the transport. Everything must be set before that call, since it copies the headers
 * and the body and then empties the headers. The answer is written to DownloadHandler and also
 * handed to the callback as a response.
 */
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Networking;

/// <summary>An attempt that travels over the game's <see cref="HttpTransport"/>.</summary>
public sealed class PlatformWebRequest : IPlatformWebRequest
{
    readonly HttpTransport _transport = DesktopLayer.Current.Http;
    readonly OrderedDictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase);

    public Uri? Uri { get; set; }
    public string Method { get; set; } = "GET";
    public int Timeout { get; set; }
    public MemoryStream? DownloadHandler { get; set; }
    public MemoryStream? UploadHandler { get; set; }
    public Func<Uri, IEnumerable<KeyValuePair<string, string>>>? RedirectHeaders { get; set; }

    public void SetRequestHeader(string name, string value) => _headers[name] = value;

    public void SendWebRequest(Action<IPlatformWebRequestResponse> callback)
    {
        // Without an address this throws before anything is sent or cleared.
        var call = new HttpCall(Uri ?? throw new InvalidOperationException("The request has no address."), Method, [.. _headers])
        {
            Body = UploadHandler?.ToArray(),
            TimeoutInSeconds = Timeout,
            IsUpload = PlatformServices.Collectors.Contains(Uri.Host),
            RedirectHeaders = RedirectHeaders,
        };
        _headers.Clear();   // or a shared request would take the player's token along to the next host
        _transport.Send(call, answer =>
        {
            // A disposed stream can't be written to, and trying would throw; the callback still
            // gets the body from the answer.
            if (DownloadHandler is { CanWrite: true })
                DownloadHandler.Write(answer.Body);
            // The name of the outcome becomes the message, and the transport's own text goes along
            // as the reason.
            string? error = answer.IsError ? answer.Outcome.ToString() : null;
            callback(new PlatformWebRequestResponse(answer.Body, answer.StatusCode, error, answer.IsError, answer.IsTimeout, answer.ErrorText));
        });
    }

    public void Dispose()
    {
        // Only the streams are closed, so the object can be sent again once it has new ones.
        DownloadHandler?.Dispose();
        UploadHandler?.Dispose();
    }
}
