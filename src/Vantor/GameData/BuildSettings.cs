namespace Vantor.GameData;

/// <summary>What tells this build from others, and the names under which the platform's services know the game.</summary>
public static class BuildSettings
{
    // Raise these by hand, never from a commit or the clock: each new version is recorded as a new install.
    public const string GameVersion = "1.0.0";
    public const string BuildNumber = "1";

    public const string GameName = "Vantor";
    public const string BundleId = "com.tessarystudios.vantor";
    public const string ProjectId = "qerd-vantor";
    public const string AnalyticsAppId = "android-qerd-vantor";

    // The attribution service's names for the three steps of a new player.
    public const string FunnelStep1Token = "tut0r1";
    public const string FunnelStep2Token = "run4th";
    public const string FunnelStep3Token = "run9th";
}
