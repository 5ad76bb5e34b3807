namespace Tessary.Platform.Networking;

/// <summary>One attempt at a request.</summary>
public interface IPlatformWebRequest : IDisposable
{
    Uri? Uri { get; set; }
    string Method { get; set; }

    /// <summary>In seconds of real time; 0 is no limit.</summary>
    int Timeout { get; set; }

    /// <summary>Takes the answer's body. It is disposed with the request.</summary>
    MemoryStream? DownloadHandler { get; set; }

    /// <summary>Holds the request's body. It is disposed with the request.</summary>
    MemoryStream? UploadHandler { get; set; }

    /// <summary>The headers for a host that the request is redirected to, asked on any thread. Without it they stay as they are.</summary>
    Func<Uri, IEnumerable<KeyValuePair<string, string>>>? RedirectHeaders { get; set; }

    /// <summary>A second value for a name replaces the first.</summary>
    void SetRequestHeader(string name, string value);

    /// <summary>Calls back once, on the main thread, in a later frame.</summary>
    void SendWebRequest(Action<IPlatformWebRequestResponse> callback);
}
