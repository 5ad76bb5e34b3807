namespace Tessary.Platform.RemoteConfig;

/// <summary>For tools: it only logs.</summary>
public sealed class EditorRemoteConfigBinding : INativeRemoteConfigBinding
{
    public string PlatformIdentifier => "ios";

    public void UpdateData(string newData) => Log.Info($"[EditorRemoteConfigBinding] UpdateData() called. Parameter: {newData}");
}
