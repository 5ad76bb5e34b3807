namespace Tessary.Platform;

/// <summary>Switches the remote configuration on. The documents for debugging are for tools; the service reads none of them.</summary>
public sealed class RemoteConfigOptions
{
    public string? DefaultDebugConfig { get; set; }
    public IReadOnlyList<string>? DebugConfigs { get; set; }

    /// <summary>From the builder.</summary>
    public ITessaryPlatformOptions? Options { get; internal set; }
}
