namespace Tessary.Platform.Networking;

/// <summary>What the <see cref="HttpTransport"/> is to send.</summary>
public sealed record HttpCall(Uri Uri, string Method, IReadOnlyList<KeyValuePair<string, string>> Headers)
{
    public byte[]? Body { get; init; }

    /// <summary>In real time, redirects included; 0 is no limit.</summary>
    public int TimeoutInSeconds { get; init; }

    /// <summary>Once the game has ended, an upload that is under way has half a second left. All other calls end at once.</summary>
    public bool IsUpload { get; init; }

    /// <inheritdoc cref="IPlatformWebRequest.RedirectHeaders"/>
    public Func<Uri, IEnumerable<KeyValuePair<string, string>>>? RedirectHeaders { get; init; }
}
