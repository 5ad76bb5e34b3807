namespace Tessary.Platform.RemoteConfig;

/// <summary>Shares the document with native libraries.</summary>
public interface INativeRemoteConfigBinding
{
    /// <summary>The server sorts its documents by it.</summary>
    string PlatformIdentifier { get; }

    void UpdateData(string newData);
}
