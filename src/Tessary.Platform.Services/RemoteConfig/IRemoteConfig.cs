using System.Collections.Specialized;

namespace Tessary.Platform.RemoteConfig;

/// <summary>One JSON document from the server, which is kept from run to run.</summary>
public interface IRemoteConfig : IDisposable
{
    event Action? DownloadStarted;
    event Action? DownloadFinished;

    /// <summary>With the body of the server's error, which is empty if no server answered.</summary>
    event Action<string>? DownloadFailed;

    event Action? ConfigChanged;
    event Action? ConfigUnchanged;

    /// <summary>A member of the document; else the default, or a new object. It stays the same object until the document changes.</summary>
    T Get<T>(string rootElement, T? defaultValue = null) where T : class, new();

    NameValueCollection GetQueryParameters();

    /// <summary>Whatever the collection holds at the time goes with every later download. An empty one is ignored.</summary>
    void AddCustomParameters(NameValueCollection? customParameters);

    /// <summary>Forgets the document at once, and downloads it anew.</summary>
    void ForceUpdate();

    void UpdateLocalConfig(string newConfig);
}
