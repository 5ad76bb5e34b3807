namespace Tessary.Platform.RemoteConfig;

/// <summary>The documents for debugging as a game keeps them in its content.</summary>
public sealed record RemoteConfigConfigurationAsset(string? DefaultDebugConfig, IReadOnlyList<string>? DebugConfigs)
{
    public RemoteConfigOptions ToRemoteConfigConfiguration() => new() { DefaultDebugConfig = DefaultDebugConfig, DebugConfigs = DebugConfigs };
}
