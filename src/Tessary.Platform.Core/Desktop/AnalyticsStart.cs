namespace Tessary.Platform.Desktop;

/// <summary>What the analytics library is told when it starts. The dates are ISO texts in universal time.</summary>
public sealed record AnalyticsStart(
    Game Context, bool IsDebugBuild, string AppId, string AccountId, string? DeviceId, string? InstallId, string FirstInstallDate,
    string InstallDate, string? FirstInstallVersion, string? FirstInstallBuildNumber, bool IsReinstall, int SessionCount);
