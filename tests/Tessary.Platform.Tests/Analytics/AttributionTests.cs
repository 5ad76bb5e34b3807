/*
 * Checks what the attribution library is started with and how the time since the first install is
 * counted. The desktop library is observed through its log lines, while Phone replaces it where a
 * device must look preinstalled. Attribution is built together with analytics, without which the
 * platform offers none.
 */
using Tessary.Platform.Attribution;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Tests.Analytics;

public sealed class AttributionTests : LoggingLibrariesTest
{
    [Fact]
    public void On_a_desktop_it_starts_under_the_devices_id_after_one_failed_check_and_logs_each_token()
    {
        Build(builder => builder.WithAnalytics("abc").WithAdjust("secret"));

        Platform.Adjust!.LogEvent("k3y");

        string? device = Platform.Identification.DeviceId;
        Assert.Equal([$"session parameter fiu={device}", $"start environment=Production deviceId={device}", "event k3y"], TakeLines("attribution"));
        // The preinstall check fails on a desktop, but it leaves one entry at Info level and the
        // start goes on.
        LogEntry check = Assert.Single(Logged, entry => entry.Text.StartsWith("Failed to determine if it is a Xiaomi preinstall. Exception: at "));
        Assert.Equal(LogLevel.Info, check.Level);
    }

    /// <summary>
    /// The maker's name is matched without regard to case, so "XIAOMI" comes first and "other" is
    /// skipped. When that first tracker is empty the result is null: the search does not move on to
    /// "second".
    /// </summary>
    [Theory]
    [InlineData(true, "first", "first")]
    [InlineData(true, "", null)]
    [InlineData(false, "first", null)]
    public void A_game_that_came_with_the_device_is_credited_to_the_makers_first_tracker(bool isPreinstalled, string first, string? expected)
    {
        var phone = new Phone(isPreinstalled);
        Layer.Replace<IAttributionLibrary>(phone);
        var options = new AdjustOptions { PreInstallTrackers = [new("other", "theirs"), new("XIAOMI", first), new("xiaomi", "second")] };

        Build(builder => builder.WithAnalytics("abc").WithAdjust("secret", options));

        Assert.Equal(("secret", expected), (phone.Started?.AppToken, phone.Started?.DefaultTracker));
    }

    [Fact]
    public void The_time_since_the_first_install_counts_from_the_first_question()
    {
        // The first question fixes the starting moment, so it returns 0.
        Assert.Equal(0, FirstInstall.GetSecondsSinceFirstInstall());

        Game.Now += TimeSpan.FromHours(47);

        // 47 hours are 169200 seconds, but only 1 whole day: the days are cut off, not rounded.
        Assert.Equal((47 * 3600, 1), (FirstInstall.GetSecondsSinceFirstInstall(), FirstInstall.GetDaysSinceFirstInstall()));
    }

    sealed class Phone(bool isPreinstalled) : IAttributionLibrary
    {
        public AttributionConfiguration? Started { get; private set; }

        /// <summary>
        /// Answers yes only for the game's own bundle id, so a check with another package would
        /// find nothing.
        /// </summary>
        public bool IsPreinstalledPackage(string packageId) => isPreinstalled && packageId == "com.example.test";
        public void AddSessionCallbackParameter(string key, string? value) { }
        public void Start(AttributionConfiguration configuration) => Started = configuration;
        public void TrackEvent(AttributionEvent attributionEvent) { }
        public void AppWillOpenUrl(string url) { }
    }
}
