/*
 * Observes the analytics service through the lines that its logging library writes, from the start
 * with the install facts to events, identifiers and lifecycle notices. A test builds a platform,
 * acts on it and compares the complete list of lines, so an unexpected extra line fails it too.
 * TakeLines also removes what it returns, and several tests call it once after Build just to drop
 * the lines of the start.
 */
using Google.Protobuf;
using Tessary.Platform.Account;
using Tessary.Platform.Analytics;

namespace Tessary.Platform.Tests.Analytics;

public sealed class AnalyticsTests : LoggingLibrariesTest
{
    const string Ann = "11111111-1111-1111-1111-111111111111", Bob = "22222222-2222-2222-2222-222222222222";

    IAnalytics Analytics => Platform.Analytics!;

    /// <summary>
    /// Both forms end as android-abc, so the prefix is added only where it is missing.
    /// </summary>
    [Theory]
    [InlineData("abc")]
    [InlineData("android-abc")]
    public void The_library_starts_with_the_facts_of_the_install_and_then_learns_who_plays(string appId)
    {
        Build(builder => builder.WithPlayer(Ann).WithAnalytics(appId));

        string? device = Platform.Identification.DeviceId;
        Assert.Equal(
            [
                $"start context=com.example.test isDebugBuild=False appId=android-abc accountId={Ann} deviceId={device} installId={device} "
                    + "firstInstallDate=2030-01-01T12:00:00Z installDate=2030-01-01T12:00:00Z firstInstallVersion=1.2.3 "
                    + "firstInstallBuildNumber=45 isReinstall=False sessionCount=1",
                $"header TSYAccountId={Ann}",
                $"header KVRPlayerId={Ann}",
            ],
            TakeLines());
    }

    [Fact]
    public void The_library_knows_the_first_install_in_a_later_session()
    {
        string? device = Platform.Identification.DeviceId;
        // Moves the clock, so that the first install date, still 2030-01-01, differs from the date
        // of the second session.
        Game.Now += TimeSpan.FromDays(3);
        Restart();

        var ossel = new OsselAnalyticsLogger(Platform.Identification, "abc", isDebugBuild: false);

        Assert.Equal(
            (false, 2, "2030-01-01T12:00:00Z", device, "45"),
            (ossel.IsFirstSession, ossel.NumSessions, ossel.ActivationDate, ossel.FirstInstallId, ossel.FirstInstallAppVersion));
    }

    [Fact]
    public void Events_reach_the_library_and_one_logger_of_each_type_until_it_is_removed()
    {
        // Both are of one type, so while the first is registered the second is refused: it gets no
        // "Bought". After the first is removed, the second can be added and gets "Began".
        RecordingAnalytics first = new(), second = new();
        Build(builder => builder.WithAnalytics("abc", new([first, second])));
        TakeLines();

        Analytics.SendEvent("Bought", new Dictionary<string, string?> { ["item"] = "rope", ["coupon"] = null });
        // A null message leaves no line and does not throw.
        Analytics.SendEvent((IMessage?)null);
        Analytics.RemoveLogger(first);
        Analytics.AddLogger(second);
        Analytics.SendEvent("Began", oneTime: true);

        Assert.Equal(["event Bought item=rope coupon=null", "one-time event Began"], TakeLines());
        Assert.Equal(["Bought item=rope coupon=null"], first.Lines);
        Assert.Equal(["Began"], second.Lines);
    }

    [Fact]
    public void Only_a_change_of_account_changes_the_players_id_and_what_waits_leaves_under_the_old_one()
    {
        Build(builder => builder.WithPlayer(Ann).WithAnalytics("abc"));
        var identification = (IPlatformIdentificationInternal)Platform.Identification;
        TakeLines();

        // The two reserved names are ignored without a line. The check is case-sensitive, since
        // "kvrplayerid" passes as an ordinary identifier.
        Analytics.SetIdentifier("TSYAccountId", "forged");
        Analytics.SetIdentifier("KVRPlayerId", "forged");
        Analytics.SetIdentifier("kvrplayerid", 5);
        identification.UpdatePlayer(new PlayerAccount { Id = Bob });
        // The upload comes before the new headers, so waiting events are sent while the library
        // still carries Ann's id.
        Assert.Equal(["header kvrplayerid=5", "upload", $"header TSYAccountId={Bob}", $"header KVRPlayerId={Bob}"], TakeLines());

        Platform.Dispose();
        // After Dispose a change of player writes no header, though an event still reaches the
        // library. The upload in the list below comes from Dispose.
        identification.UpdatePlayer(new PlayerAccount { Id = Ann });
        Analytics.SendEvent("Late");
        Assert.Equal(["upload", "event Late"], TakeLines());
    }

    [Fact]
    public void Custom_analytics_replaces_the_library_and_brings_no_consent_service()
    {
        var custom = new NullAnalytics();
        // Consent is requested explicitly, yet custom analytics leaves PlayerConsent null, so
        // callers have to expect that.
        Build(builder => builder.WithPlayerConsent().WithAnalytics("abc", new(customAnalytics: custom)));

        Assert.Same(custom, Analytics);
        Assert.Null(Platform.PlayerConsent);
        Assert.Empty(TakeLines());
    }

    [Fact]
    public void Without_analytics_there_is_neither_attribution_nor_a_notification_center()
    {
        Build(builder => builder.WithAdjust("token").WithNotificationCenter(new([])));

        Assert.Null(Platform.Adjust);
        Assert.Null(Platform.NotificationCenter);
    }

    [Fact]
    public void The_first_observer_hears_of_the_start_and_of_each_pause()
    {
        Observer first = new(), second = new();
        AnalyticsListener.CreateWithObserver(first);
        AnalyticsListener.CreateWithObserver(second);

        Game.RunFrame();
        // No frame runs after the focus changes, so the observer must be told at once.
        Game.HasFocus = false;
        Game.HasFocus = true;

        Assert.Equal(["start", "paused", "resumed"], first);
        Assert.Empty(second);
    }

    /// <summary>
    /// Being a list itself, an observer can be compared directly with the expected notices.
    /// </summary>
    sealed class Observer : List<string>, IAnalyticsLifecycleObserver
    {
        public void OnStart() => Add("start");

        public void OnPause(bool isPaused) => Add(isPaused ? "paused" : "resumed");
    }
}
