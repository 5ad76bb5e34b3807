using Vantor.GameData;

namespace Vantor.App;

/// <summary>Leaves the moments of the start in the local log, whose lines carry the time. Nothing leaves the computer.</summary>
public sealed class LogMonitoring : IMonitoring
{
    public void Start() => Log.Info($"Starting version {BuildSettings.GameVersion}, build {BuildSettings.BuildNumber}.");

    public void SetUserIdentifier(string? accountId) => Log.Info($"Account: {accountId ?? "none"}.");

    public void EndAppStartup() => Log.Info("Start-up has ended.");
}
