/*
 * Puts together the platform's services from the build settings and the desktop layer. Build gives
 * the finished platform, while Builder stops one step earlier so that a caller can add services
 * before building.
 */
using Tessary.Platform;
using Tessary.Platform.Desktop;
using Vantor.GameData;
using Vantor.Notifications;

namespace Vantor.App;

/// <summary>The services that this game asks the platform for.</summary>
public static class GamePlatform
{
    public static ITessaryPlatform Build(PlatformEnvironment environment) => Builder(environment).Build();

    /// <summary>For whoever wants more services than the game.</summary>
    public static TessaryPlatformBuilder Builder(PlatformEnvironment environment)
    {
        DesktopLayer desktop = DesktopLayer.Current;
        // Sets the application on the shared desktop layer, so even a call to Builder that is
        // never built changes it.
        desktop.Application = new(BuildSettings.GameName, BuildSettings.BundleId, BuildSettings.GameVersion, BuildSettings.BuildNumber);
        return new TessaryPlatformBuilder(new TessaryPlatformOptions(BuildSettings.ProjectId, environment))
            .WithLoggerOptions(new(PlatformLogLevel.Info))
            .WithAdjust(desktop.Settings.AttributionAppToken)
            .WithNotificationCenter(NotificationScheduler.Options)
            .WithAnalytics(BuildSettings.AnalyticsAppId);
    }
}
