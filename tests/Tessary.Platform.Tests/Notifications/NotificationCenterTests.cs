/*
 * Runs the notification center from start to start and compares what the player sees, what
 * analytics hears and what the files keep. Open must come first: it creates the center and begins
 * to note the lines of the desktop's log in one list. Time stands until a test moves it, mostly
 * with WaitUntil, which jumps to an hour and then runs some frames. TakeEvents empties the
 * analytics, so each call sees only what is new. Reopen plays the next start of the game over the
 * files that the last one left.
 */
using System.Text;
using Tessary.Platform.Desktop;
using Tessary.Platform.Device;
using Tessary.Platform.Notifications;

namespace Tessary.Platform.Tests.Notifications;

/// <summary>The center over the desktop's real layer. It is 13:00 for the player, who lives an hour east of universal time.</summary>
public sealed class NotificationCenterTests : PlatformTest
{
    /// <summary>
    /// Holds the pending notifications as one JSON object, keyed by id.
    /// </summary>
    const string Cache = "ScheduledNotifications.json";

    static readonly NotificationChannel Main = new("main", "Main", "Reminders");
    /// <summary>
    /// A fixed offset without daylight saving, so 20:00 at home is 19:00 in universal time.
    /// </summary>
    static readonly TimeZoneInfo Home = TimeZoneInfo.CreateCustomTimeZone("Home", TimeSpan.FromHours(1), null, null);

    readonly RecordingAnalytics _analytics = new();
    readonly List<string> _desktop = [];
    INotificationCenter _center = null!;

    [Fact]
    public void Scheduling_fills_in_the_first_channel_and_is_remembered_and_reported()
    {
        Open();
        // Opening reports these two events by itself. Taking them here keeps them out of the later
        // comparison.
        Assert.Equal(["ChannelStatus main=True", "PermissionStatus status=authorized dont_ask_again=False"], TakeEvents());
        INotification plain = At(20), special = At(21) with { ChannelId = "", CampaignId = "spring" };
        // A time marked as universal is not shifted: 21:00 stays 21:00 +00:00, while the unmarked
        // 20:00 is read by the player's clock and becomes 19:00 +00:00.
        special.FireTime = DateTime.SpecifyKind(special.FireTime.AddMilliseconds(250), DateTimeKind.Utc);

        Result<List<string>> ids = _center.ScheduleLocalNotifications([plain, special]);

        Assert.Equal(["1", "2"], ids.Value);
        // A null channel is filled in on the caller's own object. An empty one stays empty, as
        // "channel=" below shows.
        Assert.Equal("main", plain.ChannelId);
        Assert.True(HasLogged(LogLevel.Info, "[NotificationCenter] Scheduling 2 notifications."));
        Assert.Equal(
            [
                "NotificationScheduled unique_id=1 channel=main campaign_id=null scheduled_date=01/01/2030 19:00:00 +00:00",
                "NotificationScheduled unique_id=2 channel= campaign_id=spring scheduled_date=01/01/2030 21:00:00 +00:00",
            ],
            TakeEvents());
        // The file keeps null for channel and campaign even where the event named them, and it
        // keeps the fraction of a second that the event leaves out. The second literal starts with
        // a blank because a quote directly after the opening quotes would count as one of them;
        // TrimStart removes it again.
        Assert.Equal(
            """{"1":{"fireDate":"2030-01-01T20:00:00","channelId":null,"campaignId":null},"""
            + """ "2":{"fireDate":"2030-01-01T21:00:00.25Z","channelId":null,"campaignId":null}}""".TrimStart(),
            Read(Cache));
    }

    [Fact]
    public void A_notification_comes_by_the_players_clock_while_the_game_stands_still()
    {
        Open();
        List<NotificationData> received = [];
        _center.NotificationReceived += received.Add;
        // Ids follow the order of the list and not of the times, so the one due at 14:00 has id 2.
        _center.ScheduleLocalNotifications([At(16), At(14) with { CampaignId = "spring" }]);
        TakeEvents();
        Game.HasFocus = false;

        WaitUntil(13, 59);
        Assert.Empty(_desktop);
        WaitUntil(14, 0);

        Assert.Equal(["show title=At 14 text=Come back"], _desktop);
        Assert.Equal([new("2", "main", "At 14", "Come back", "spring", NotificationSource.Local, At(14).FireTime)], received);
        // Both events share this part. The time it was due is given in universal time and the time
        // it was opened by the player's clock, so 13:00 +00:00 and 14:00 +01:00 are the same
        // moment.
        const string About = "unique_id=2 channel=main campaign_id=spring background=False scheduled_date=01/01/2030 13:00:00 +00:00";
        Assert.Equal([$"NotificationDelivered {About}", $"NotificationOpened {About} opened_date=01/01/2030 14:00:00 +01:00"], TakeEvents());
        Assert.DoesNotContain("\"2\"", Read(Cache));

        // Takes back what is on the screen and leaves what is still pending, so the one for 16:00
        // comes all the same.
        _center.ClearNotificationsFromStatusBar();
        WaitUntil(16, 0);
        Assert.Equal(["take back title=At 14", "show title=At 16 text=Come back"], _desktop[1..]);
    }

    [Fact]
    public void After_a_long_sleep_all_come_in_their_order_even_past_a_listener_that_throws_but_none_on_a_muted_channel()
    {
        Open(Main, new("muted", "Muted", "", NotificationImportance.None));
        Assert.Equal("ChannelStatus main=True muted=False", TakeEvents()[0]);
        // Lets the listener's exception pass, which would otherwise be held against the test.
        Game.Tolerated = ["Deaf"];
        _center.NotificationReceived += _ => throw new InvalidOperationException("Deaf");
        // The default time is the earliest date there is, so "At 0" is long overdue and comes
        // first. The list is out of order on purpose, and the single jump to 23:00 makes the rest
        // due together.
        _center.ScheduleLocalNotifications([At(16), At(15) with { ChannelId = "muted" }, At(14), At(0) with { FireTime = default }]);

        WaitUntil(23, 0);

        Assert.Equal(["At 0", "At 14", "At 16"], _desktop.Select(line => line["show title=".Length..line.IndexOf(" text")]));
    }

    [Fact]
    public void What_is_cancelled_never_comes_and_each_id_that_fails_is_a_line_of_the_error()
    {
        Open();
        _center.ScheduleLocalNotifications([At(14), At(15), At(16), At(17)]);
        TakeEvents();

        // Id 1 is cancelled although the result as a whole is a failure; only "x", which is no
        // number, adds a line.
        Assert.Equal("System.ArgumentException: The id parameter is invalid.\n", _center.CancelScheduledNotifications(["1", "x"]).Exception?.Message);
        // Id 1 is already gone. A well-formed id that is not pending fails with an empty line.
        Assert.Equal("\n", _center.CancelScheduledNotification("1").Exception?.Message);
        Assert.True(_center.CancelScheduledNotification("3").IsSuccessful);
        WaitUntil(14, 30);
        _center.CancelAllScheduledNotifications();
        WaitUntil(23, 0);

        // The order is that of the cancelling: 1 and 3 singly, then 2 and 4 with the rest. The
        // failed tries report nothing.
        Assert.Equal("1324".Select(id => $"NotificationCanceled unique_id={id}"), TakeEvents());
        Assert.Empty(_desktop);
        Assert.False(Layer.Files.Exists(PathOf(Cache)));
    }

    [Fact]
    public void What_fell_due_while_the_game_was_closed_is_dropped_unseen_and_the_rest_still_comes()
    {
        Open();
        _center.ScheduleLocalNotifications([At(14), At(16)]);
        // No frame runs after this jump, so the first center never notices that id 1 has fallen
        // due.
        Game.Now += TimeSpan.FromHours(1);

        Reopen();

        // These are the two events of opening, so the dropped notification is not reported as
        // delivered.
        Assert.Equal(2, TakeEvents().Count);
        Assert.DoesNotContain("\"1\"", Read(Cache));
        // The count goes on from the last start, though id 1 is no longer in the file.
        Assert.Equal("3", _center.ScheduleLocalNotification(At(20)).Value);
        WaitUntil(17, 0);
        Assert.Equal(["show title=At 16 text=Come back"], _desktop);
    }

    [Fact]
    public void One_that_was_shown_without_the_center_hearing_is_reported_at_the_next_start()
    {
        Open();
        _center.ScheduleLocalNotification(At(14));
        // Only the center ends here. The frames that WaitUntil runs still let the desktop show the
        // message, which is what sets this case apart from a closed game.
        _center.Dispose();
        WaitUntil(14, 0);

        Reopen();

        // Channel and campaign are null because the cache file does not keep them, and background
        // is true because no center was listening. The event stands between the two of opening.
        Assert.Equal(
            "NotificationDelivered unique_id=1 channel=null campaign_id=null background=True scheduled_date=01/01/2030 13:00:00 +00:00",
            TakeEvents()[1]);
        Assert.Equal("{}", Read(Cache));
    }

    [Fact]
    public void A_channel_that_the_game_has_changed_or_given_up_is_replaced_or_gone_at_the_next_start()
    {
        NotificationChannel news = new("news", "News", ""), buzzing = new("buzz", "Buzz", "") { VibrationPattern = [1, 2] };
        Open(news, buzzing, new("old", "Old", ""), Main);

        // One channel is muted, one is unchanged, and "old" is no longer named. The report has to
        // show the new setting and leave out the last.
        Reopen(news with { NotificationImportance = NotificationImportance.None }, buzzing, Main);

        Assert.Equal("ChannelStatus main=True news=False buzz=True", TakeEvents()[0]);
    }

    /// <summary>
    /// The same text goes into both files, so each case is torn for at least one of them. A file
    /// with one bad part is dropped whole: "lastId":1 beside a null entry must not count, or the
    /// next id would be 2 and not 1.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("""{"7":{"fireDate":"2030-""")]
    [InlineData("""{"seven":{"extra":1}}""")]
    [InlineData("""{"lastId":1,"channels":[],"scheduled":[null]}""")]
    [InlineData("""{"lastId":1.5}""")]
    public void Torn_files_count_as_empty(string content)
    {
        // Written before Open, because the center reads its files when it starts.
        Layer.Files.Write(PathOf(Cache), Encoding.UTF8.GetBytes(content));
        Layer.Files.Write(PathOf(NotificationBook.FileName), Encoding.UTF8.GetBytes(content));

        Open();

        Assert.Equal("{}", Read(Cache));
        Assert.Equal("1", _center.ScheduleLocalNotification(At(14)).Value);
    }

    [Fact]
    public void A_disk_that_refuses_costs_a_warning_and_no_reminder()
    {
        // Fetched while the files still work, so that the swap below concerns only the center.
        _ = Platform;
        // The random name makes sure that the folder does not exist, so saving fails with an IO
        // error.
        Layer.Files = new DiskFiles(Path.Combine(Path.GetTempPath(), $"missing-{Guid.NewGuid()}"));
        Open();

        _center.ScheduleLocalNotification(At(14));
        WaitUntil(14, 0);

        Assert.Single(_desktop);
        Assert.True(HasLogged(LogLevel.Warning, "[NotificationCenter] Failed to save data due to IO error: "));
    }

    [Fact]
    public void The_players_return_is_still_known_at_the_next_start()
    {
        Open();
        _center.ScheduleLocalNotifications([At(14), At(16)]);
        WaitUntil(14, 0);

        _center.ClearNotificationsFromStatusBar();
        _center.CancelAllScheduledNotifications();

        Reopen();
        // The message was already taken back before the restart. A second "take back" line would
        // mean that this had been forgotten.
        _center.ClearNotificationsFromStatusBar();
        WaitUntil(17, 0);
        Assert.Equal(["show title=At 14 text=Come back", "take back title=At 14"], _desktop);
    }

    /// <summary>
    /// At level 33 the player is asked and his answer decides. At level 32 he is not asked, so even
    /// "Denied" changes nothing, no status is reported and scheduling succeeds.
    /// </summary>
    [Theory]
    [InlineData(33, PermissionAnswer.Granted, "status=authorized dont_ask_again=False")]
    [InlineData(33, PermissionAnswer.Denied, "status=denied dont_ask_again=False")]
    [InlineData(33, PermissionAnswer.DeniedAndDontAskAgain, "status=denied dont_ask_again=True")]
    [InlineData(32, PermissionAnswer.Denied, null)]
    public void A_newer_phone_asks_the_player_and_schedules_nothing_against_his_will(int level, PermissionAnswer answer, string? reported)
    {
        var phone = new Phone(level, answer);
        // One object is both the device and its permissions. It has to be in place before Open,
        // when the center first looks at the status.
        Layer.Replace<IPermissions>(phone);
        Open(phone, [Main]);
        TakeEvents();
        List<AuthorizationStatus> changes = [];
        _center.AuthorizationChanged += changes.Add;

        _center.RequestAuthorization();

        Assert.Equal(reported is null ? [] : [$"PermissionStatus {reported}"], TakeEvents());
        Assert.Equal(reported is null ? [] : [_center.AuthorizationStatus], changes);
        bool isAllowed = level < 33 || answer == PermissionAnswer.Granted;
        Assert.Equal(isAllowed, _center.ScheduleLocalNotification(At(14)).IsSuccessful);
        Assert.Equal(isAllowed ? 1 : 0, TakeEvents().Count);
    }

    /// <summary>
    /// "A b" breaks two rules and reports the invalid character, so that check comes before the one
    /// for lower case.
    /// </summary>
    [Theory]
    [InlineData("week_2-b", null)]
    [InlineData("  ", "Tag cannot be null, empty, or whitespace.")]
    [InlineData("A b", "Tag contains invalid characters. Only alphanumeric characters and an underscore or hyphen are allowed.")]
    [InlineData("Ab", "Tag must be in lowercase.")]
    public void A_tag_is_one_lower_case_word(string tag, string? error) => Assert.Equal(error, NotificationCenter.ProcessTag(tag).Exception?.Message);

    /// <summary>
    /// The time has no kind, so it is read by the player's clock.
    /// </summary>
    static Notification At(int hour) => new($"At {hour}", "Come back", FireTime: new(2030, 1, 1, hour, 0, 0));

    void Open(params NotificationChannel[] channels) => Open(Platform.DeviceInfo, channels is [] ? [Main] : channels);

    /// <summary>
    /// The time zone is set before the center starts, since it reads fire times by it. Each call
    /// adds a listener to the log, so two calls on the same log would note each line twice; Reopen
    /// restarts first.
    /// </summary>
    void Open(IPlatformDeviceInfo device, NotificationChannel[] channels)
    {
        Game.TimeZone = Home;
        Layer.Log.Written += line => _desktop.Add($"{new RecordedEvent(line.What, line.Fields)}");
        var center = new NotificationCenter();
        center.Initialize(new NotificationCenterOptions(channels), _analytics, device, Platform.Logger, Platform.Identification);
        _center = center.Instance;
    }

    /// <summary>
    /// The events of the last run are dropped between the restart and the opening, so the next
    /// TakeEvents begins with the new start.
    /// </summary>
    void Reopen(params NotificationChannel[] channels)
    {
        Restart();
        TakeEvents();
        Open(channels);
    }

    /// <summary>
    /// The clock jumps and does not run through the time between. The frames afterwards give the
    /// game the chance to notice what has fallen due.
    /// </summary>
    void WaitUntil(int hour, int minute)
    {
        Game.Now = new(2030, 1, 1, hour, minute, 0, Home.BaseUtcOffset);
        Game.Run(seconds: 0.2f);
    }

    /// <summary>
    /// Also checks that each id has the common prefix, then cuts it off to keep the expected lines
    /// short.
    /// </summary>
    List<string> TakeEvents()
    {
        Assert.All(_analytics.Ids, id => Assert.StartsWith("notifications:", id));
        List<string> events = [.. _analytics.Lines.Select(line => line["notifications:".Length..])];
        _analytics.Events.Clear();
        return events;
    }

    string PathOf(string file) => Path.Combine(Layer.Files.DataFolder, file);

    string Read(string file) => Encoding.UTF8.GetString(Layer.Files.Read(PathOf(file)));

    sealed class Phone(int level, PermissionAnswer answer) : IPlatformDeviceInfo, IPermissions
    {
        bool _wasAsked;

        public SystemInfo System => new(PlatformType.Android, "", new(level));
        public RegionInfo Region => default;
        public string Model => "";

        /// <summary>
        /// False until the player was asked, even if he is going to agree.
        /// </summary>
        public bool IsGranted(string permission) => _wasAsked && answer == PermissionAnswer.Granted;

        /// <summary>
        /// Answers before it returns, so a test can look at the outcome at once.
        /// </summary>
        public void Request(string permission, Action<PermissionAnswer> answered)
        {
            _wasAsked = true;
            answered(answer);
        }
    }
}
