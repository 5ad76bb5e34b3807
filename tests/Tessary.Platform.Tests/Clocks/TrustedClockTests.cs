/*
 * Holds two clocks, AppDateTime and SafeDateTime, to one set of rules about offline time, stored
 * offsets, changed device clocks and answers from a time server or the web. The abstract base
 * carries the shared tests, and its nested subclasses supply the preference keys and the static
 * members to read, so the runner executes the inherited tests once per clock. A test sets up the
 * device time, the boot time, the stored preferences and the fake servers, then reads UtcNow and
 * Validated. Stored values are put in place before the clock is first read.
 */
using KVR;
using KVR.Desktop;
using Tessary.Platform.Analytics;
using Tessary.Platform.Desktop;
using Tessary.Services;

namespace Tessary.Platform.Tests.Clocks;

/// <summary>The rules that both clocks keep, each under its own keys.</summary>
public abstract class TrustedClockTests : PlatformTest
{
    static readonly DateTimeOffset Noon = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);

    readonly TimeServer _time = new();
    readonly Device _device;
    readonly string _offsetKey, _lastKey, _bootKey;

    /// <summary>
    /// Private, so only the nested classes can derive. The boot time becomes 10:00, the same moment
    /// that Remember stores, so a remembered offset is accepted unless a test moves Boot.
    /// </summary>
    TrustedClockTests(string offsetKey, string lastKey, string bootKey)
    {
        (_offsetKey, _lastKey, _bootKey, Game.Now) = (offsetKey, lastKey, bootKey, Noon);
        Layer.Settings = Layer.Settings with { TimeServers = ["time.invalid"] };
        Layer.Replace<IDeviceInfoRetriever>(_device = new(Layer) { Boot = Noon.AddHours(-2) });
    }

    protected abstract DateTime UtcNow { get; }
    protected abstract bool Validated { get; }

    public override void Dispose()
    {
        base.Dispose();
        _time.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void Offline_it_stands_still_and_neither_sends_nor_stores_nor_complains_aloud()
    {
        Assert.Equal(Noon.UtcDateTime, UtcNow);
        Game.Run(1);
        LeaveAndReturn();
        Game.Run(1);

        Assert.Equal((Noon.UtcDateTime, false), (UtcNow, Validated));
        Assert.False(Layer.Http.HasBeenOnline || Game.Preferences.Has(_offsetKey) || Game.Preferences.Has(_lastKey));
        // Two warnings: one for the start and one for the return of focus between the two runs.
        Assert.Equal(2, Logged.Count(entry => entry is { Level: LogLevel.Warning, Text: "No NTP server found!" }));
        Assert.All(Logged, entry => Assert.True(entry.IsExpected));
    }

    [Fact]
    public void An_answer_is_stored_and_from_then_on_the_time_runs_beside_that_of_the_device()
    {
        // The server is ahead by 1 day, 02:03:04, so it says 2030-01-02 14:03:04. The minute added
        // to the device time below must carry over, which gives 14:04:04.
        _time.Reply = TimeServer.Saying(Noon + new TimeSpan(1, 2, 3, 4));
        _time.Attach();
        List<(bool Told, bool Read)> changes = [];
        // Records the flag that is passed along with the property as read inside the callback. The
        // expected pair (true, false) means that the event comes before Validated changes, so a
        // listener has to rely on its argument.
        Listen(isValid => changes.Add((isValid, Validated)));

        Game.Await(() => Validated);
        Game.Now += TimeSpan.FromMinutes(1);

        Assert.Equal(new DateTime(2030, 1, 2, 14, 4, 4), UtcNow);
        Assert.Equal([(true, false)], changes);
        Assert.Equal(["time1.test:123"], _time.LookedUp);
        // The time stored is that of the answer, 14:03:04, without the minute that has passed
        // since.
        Assert.Equal(
            ["1.02:03:04", "2030-01-02T14:03:04.0000000Z", "01/01/2030 10:00:00"],
            new[] { _offsetKey, _lastKey, _bootKey }.Select(key => Game.Preferences.Text(key)));
    }

    /// <summary>
    /// A boot time that moved by 9 seconds is tolerated, one that moved by 10 in either direction
    /// is not, and an offset that cannot be parsed counts as none. Without a valid offset the clock
    /// shows the last valid time: 09:00 at +02:00 is 07:00 UTC.
    /// </summary>
    [Theory]
    [InlineData(9, "-00:00:00.0450000", true)]
    [InlineData(10, "-00:00:00.0450000", false)]
    [InlineData(-10, "-00:00:00.0450000", false)]
    [InlineData(0, "soon", false)]
    public void A_stored_offset_holds_while_the_boot_time_does(int bootMoved, string offset, bool holds)
    {
        Remember(offset);
        _device.Boot += TimeSpan.FromSeconds(bootMoved);

        Assert.Equal((holds, holds ? Noon.UtcDateTime.AddMilliseconds(-45) : new DateTime(2029, 5, 6, 7, 0, 0)), (Validated, UtcNow));
    }

    [Fact]
    public void A_clock_that_was_set_meanwhile_is_noticed_at_one_return_and_mended_at_the_next()
    {
        Remember("00:00:00");
        _time.Attach();
        Assert.True(Validated);
        // No reply is set yet, so this request stays unanswered, and the stored offset alone keeps
        // the clock valid.
        Game.Await(() => _time.Requests.Count == 1);

        // Boot does not follow Game.Now in this fake, so both are moved by a day, as when somebody
        // sets the device clock. The shifted boot time is what invalidates the offset.
        Game.HasFocus = false;
        (Game.Now, _device.Boot) = (Noon.AddDays(1), _device.Boot.AddDays(1));
        Game.HasFocus = true;
        // The time falls back to Noon, not to the remembered one of 2029: the last valid time was
        // renewed while the clock was valid.
        Assert.Equal((false, Noon.UtcDateTime), (Validated, UtcNow));

        _time.Reply = TimeServer.Saying(Noon.AddMinutes(1));
        LeaveAndReturn();
        Game.Await(() => Validated);
        Assert.Equal(Noon.UtcDateTime.AddMinutes(1), UtcNow);
        // The second request goes to the next server instead of repeating the silent one.
        Assert.Equal(["time1.test:123", "time2.test:123"], _time.LookedUp);
    }

    [Theory]
    [InlineData(600_000, "2030-01-01T12:00:00.0000000Z")]
    [InlineData(600_001, "2030-01-01T12:10:00.0010000Z")]
    public void The_last_valid_time_is_noted_after_more_than_ten_minutes(int milliseconds, string noted)
    {
        Remember("00:00:00");
        // This read validates the clock and notes Noon. Exactly 600,000 ms later the note still
        // stands; one millisecond more replaces it with 12:10:00.001.
        Assert.True(Validated);

        Game.Now += TimeSpan.FromMilliseconds(milliseconds);
        Game.Frame(0);

        Assert.Equal(noted, Game.Preferences.Text(_lastKey));
    }

    [Fact]
    public void The_web_stands_in_for_a_silent_time_server_and_even_the_end_of_the_calendar_breaks_nothing()
    {
        // Attached without a reply, so only the web can validate the clock. Its answer is the last
        // whole second of the year 9999, and running on from there must end at DateTime.MaxValue
        // instead of throwing.
        _time.Attach();
        Server.ServeTime(new(200, "253402300799"));

        Game.Await(() => Validated);
        Game.Run(3);

        Assert.Equal(DateTime.MaxValue, UtcNow);
    }

    [Theory]
    [InlineData("")]
    [InlineData("00:00:03")]
    public void Steady_frames_make_no_garbage(string offset)
    {
        Remember(offset);
        Assert.Equal(offset != "", Validated);
        // Runs ahead of the measurement, so that what the first frames allocate is not counted.
        Game.Run(1);

        Assert.Equal(0, Garbage.BytesOf(() => Game.Run(5)));
    }

    [Fact]
    public void A_real_time_server_puts_a_wrong_clock_right()
    {
        Assert.SkipWhen(TimeDaemon.Lack != null, TimeDaemon.Lack ?? "");
        using var daemon = new TimeDaemon();
        _time.Address = daemon.Address;
        _time.Attach();
        DateTime before = DateTime.UtcNow;

        // Until the server listens, requests are lost; each return of the player makes a new one.
        int frames = 0;
        Game.Await(() =>
        {
            // Checked on each poll, so a daemon that failed ends the test with its own message
            // instead of a timeout.
            Assert.Null(daemon.Failure);
            if (++frames % 100 == 0)
                LeaveAndReturn();
            return Validated;
        });

        // The device clock starts in 2030, so a time within a second of the real one can only come
        // from the daemon.
        Assert.InRange(UtcNow, before.AddSeconds(-1), DateTime.UtcNow.AddSeconds(1));
    }

    protected abstract void Listen(Action<bool> listener);

    /// <summary>
    /// Stores a session that ended with a valid clock. The boot time equals the one set in the
    /// constructor; the last time is written with an offset to check its conversion to UTC.
    /// </summary>
    void Remember(string offset)
    {
        Game.Preferences.Set(_offsetKey, offset);
        Game.Preferences.Set(_lastKey, "2029-05-06T09:00:00+02:00");
        Game.Preferences.Set(_bootKey, "01/01/2030 10:00:00");
    }

    void LeaveAndReturn()
    {
        Game.HasFocus = false;
        Game.HasFocus = true;
    }

    public sealed class OfTheApplication() : TrustedClockTests("AppDateTimeServerOffset", "AppDateTime_LatestValidTime", "AppDateTimeBoot")
    {
        protected override DateTime UtcNow => AppDateTime.UtcNow;
        protected override bool Validated => AppDateTime.Validated;

        [Fact]
        public void When_both_sources_have_answered_the_time_server_wins()
        {
            AppDateTime.Initialize();
            // Lets the attempts made before any server answers end first, so that their outcome
            // cannot mix with the answers below.
            Game.Await(() => Logged.Count == 2);
            _time.Reply = TimeServer.Saying(Noon.AddHours(1));
            _time.Attach();
            Server.ServeTime(new(200, "60"));
            AppDateTime clock = Game.World.Find<AppDateTime>()!;

            // While the object is inactive no frame can adopt the answer that comes first. Once
            // both are ready, a single frame has to choose: 13:00 from the time server, or second
            // 60 from the web.
            clock.Object.IsActive = false;
            clock.SyncClock();
            Game.Await(() => AppDateTime.NtpClock!.Ready && AppDateTime.HttpClock!.Ready);
            clock.Object.IsActive = true;
            Game.Frame(0);

            Assert.Equal(Noon.UtcDateTime.AddHours(1), UtcNow);
        }

        protected override void Listen(Action<bool> listener) => AppDateTime.OnValidationChanged += listener;
    }

    public sealed class OfThePlatform() : TrustedClockTests("SafeDateTime_ServerOffset", "SafeDateTime_LatestValidTime", "SafeDateTimeBoot")
    {
        protected override DateTime UtcNow => SafeDateTime.UtcNow;
        protected override bool Validated => SafeDateTime.Validated;

        /// <summary>
        /// Without a note the result is the trusted time, Noon plus the stored hour. A readable
        /// note is taken as it is, and an unreadable one gives 12, the device time without the
        /// offset.
        /// </summary>
        [Theory]
        [InlineData(null, 13)]
        [InlineData("01/01/2030 08:00:00", 8)]
        [InlineData("never", 12)]
        public void The_last_session_is_the_noted_one_or_else_now(string? noted, int hour)
        {
            Remember("01:00:00");
            if (noted != null)
                Game.Preferences.Set("analytics-lastsessiontime", noted);

            Assert.Equal(new(2030, 1, 1, hour, 0, 0), AnalyticsUtils.LastSession);
        }

        protected override void Listen(Action<bool> listener) => SafeDateTime.OnValidationChanged += listener;
    }

    sealed class Device(DesktopLayer layer) : DesktopDeviceInfoRetriever(layer)
    {
        public DateTimeOffset Boot { get; set; }

        public override long GetSystemBootTime() => Boot.ToUnixTimeMilliseconds();
    }
}
