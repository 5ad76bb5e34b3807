/*
 * Tests the sources of time: two NTP clocks, two HTTP clocks and the device's boot time. The NTP
 * tests talk to the TimeServer in _time, whose reply, address and lookup failure they set before a
 * sync, and the HTTP tests set the answer of the platform's web server. Sync runs one query of a
 * clock and returns its outcome. Plain NtpClock means the one from Tessary.Services, and the other
 * is written with its full name.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net.Sockets;
using KVR;
using KVR.Core.Ntp;
using Tessary.Services.DateTime.Clock;
using NtpClock = Tessary.Services.DateTime.Clock.NtpClock;

namespace Tessary.Platform.Tests.Clocks;

public sealed class TimeSourceTests : PlatformTest
{
    const string HttpError = "[SafeDateTime] HttpClock - error while getting remote clock: ";

    readonly TimeServer _time = new();

    public TimeSourceTests() => _time.Attach();

    public override void Dispose()
    {
        base.Dispose();
        _time.Dispose();
    }

    /// <summary>
    /// NTP counts seconds from 1900 in 32 bits and starts again at 0 on 2036-02-07 06:28:16. So the
    /// largest count is one second before that, and 1 is one second after it, not a moment in 1900.
    /// A fraction of 2,147,483,648 is half of 2^32, hence the .5.
    /// </summary>
    [Theory]
    [InlineData(3_758_096_384, 2_147_483_648, "2019-02-02 11:39:44.5")]
    [InlineData(uint.MaxValue, 0, "2036-02-07 06:28:15")]
    [InlineData(1, 0, "2036-02-07 06:28:17")]
    public void The_time_of_sending_is_read_also_after_its_count_has_begun_anew(uint seconds, uint fraction, string time)
    {
        _time.Reply = TimeServer.Saying(seconds, fraction);
        var clock = new NtpClock();

        Assert.Equal(new(true), Sync(clock));

        Assert.Equal((true, DateTime.Parse(time, CultureInfo.InvariantCulture)), (clock.IsReady(), clock.GetServerTime()));
        Game.Await(() => _time.Requests.Count == 1);
        // A request is 48 bytes, all zero but the first: 0x23 holds version 4 and mode 3, a
        // client.
        Assert.Equal([0x23, .. new byte[47]], _time.Requests[0]);
    }

    [Fact]
    public void Short_and_blank_replies_are_no_answers()
    {
        // This count falls in 2026, while the truncated reply below would give 1995, so the year
        // shows which reply was taken.
        byte[] good = TimeServer.Saying(4_000_000_000);
        var clock = new KVR.Core.Ntp.NtpClock();
        int answers = 0;
        clock.OnReady += () => Interlocked.Increment(ref answers);

        // Nothing, one byte, 44 of the 48 bytes and a full but blank packet must all be passed
        // over; only the last reply raises OnReady.
        foreach (byte[] reply in new[] { [], [0x24], TimeServer.Saying(3_000_000_000)[..44], new byte[48], good })
        {
            (_time.Reply, int asked) = (reply, _time.Requests.Count);
            clock.Sync();
            // Waits for the request to arrive before the reply is changed for the next round.
            Game.Await(() => _time.Requests.Count > asked);
        }
        Game.Await(() => answers > 0);

        Assert.Equal((1, 2026), (answers, clock.ServerTime.Year));
    }

    [Fact]
    public void The_servers_take_turns_from_the_second_on()
    {
        _time.Reply = TimeServer.Saying(1);
        var clock = new NtpClock();

        // Eleven queries go once round the ten servers and back to the first one asked. The digit
        // in the name runs from 1 to 9, then 0, then 1.
        for (int query = 0; query < 11; query++)
            Sync(clock);

        Assert.Equal("12345678901", string.Concat(_time.LookedUp.Select(name => name[4])));
    }

    [Theory]
    [InlineData(null, "No NTP server found!")]
    [InlineData("no resolver", "Exception occurred acquiring NTP server: no resolver")]
    public void A_name_without_an_address_is_an_expected_warning(string? failure, string warning)
    {
        (_time.Address, _time.LookupFailure) = (null, failure is null ? null : new IOException(failure));

        // The outcome shows in the log here, so the test waits for an entry and doesn't use the
        // Sync helper.
        new NtpClock().Sync();
        Game.Await(() => Logged.Count > 0);

        Assert.Equal([new(LogLevel.Warning, warning) { IsExpected = true }], Logged);
    }

    [Fact]
    public void A_closed_port_is_reported_and_not_logged()
    {
        // Here the name resolves but nobody listens, so the error travels in the outcome and the
        // log stays empty.
        _time.Address = TimeDaemon.UnusedAddress();

        SafeDateTimeClockSyncData outcome = Sync(new NtpClock());

        SocketException error = Assert.IsType<SocketException>(outcome.ExceptionData);
        Assert.Equal(new(false, $"[SafeDateTime] NtpClock - error while getting remote clock: {error.Message}", error), outcome);
        Assert.Empty(Logged);
    }

    /// <summary>
    /// White space and a plus sign are accepted. The two long numbers lie one second outside what
    /// DateTime can hold: just after the end of year 9999 and just before the start of year 1.
    /// </summary>
    [Theory]
    [InlineData(" +60\n", true)]
    [InlineData("abc", false)]
    [InlineData("60.5", false)]
    [InlineData("253402300800", false)]
    [InlineData("-62135596801", false)]
    public void The_time_service_must_name_a_second_of_the_calendar(string body, bool isTime)
    {
        Server.ServeTime(new(200, body));
        (HttpClock safe, HTTPClock older) = (new(), new());

        SafeDateTimeClockSyncData outcome = Sync(safe);
        // The older clock's Sync is a coroutine, so it needs a component to run on.
        Game.Scenes.Current.Child("Runner").Add<Runner>().StartCoroutine(older.Sync());
        Game.Await(() => older.Ready || Logged.Count > 0);

        DateTime time = isTime ? new(1970, 1, 1, 0, 1, 0) : default;
        Assert.Equal(new(isTime, isTime ? "" : $"{HttpError}failed to parse text to date {body}"), outcome);
        Assert.Equal((isTime, time, isTime, time), (safe.IsReady(), safe.GetServerTime(), older.Ready, older.ServerTime));
        Assert.Equal(!isTime, HasLogged(LogLevel.Warning, $"Core: error while getting remote clock: failed to parse text to date {body}"));
    }

    [Theory]
    [MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]
    public void No_bad_answer_is_a_time(string name)
    {
        Server.ServeTime(BadAnswer.Named(name).Answer());
        var clock = new HttpClock();
        List<SafeDateTimeClockSyncData> outcomes = [];
        clock.OnFinishSync += outcomes.Add;
        int due = name == BadAnswer.Never.Name ? 0 : 1;   // the query has no time limit

        clock.Sync();
        // For the answer that never comes, the count is right from the beginning, so the request
        // must be awaited as well.
        Game.Await(() => Server.Requests.Count > 0 && outcomes.Count == due);
        // Runs on for a while, so that a second outcome would be noticed.
        Game.Run(1);

        Assert.Equal((false, due), (clock.IsReady(), outcomes.Count));
        Assert.All(outcomes, outcome => Assert.StartsWith(HttpError, outcome.Message));
    }

    [Fact]
    public void The_device_was_started_before_this_process() =>
        Assert.InRange(BootTimePlugin.GetUtcBootTime(), DateTime.UtcNow.AddYears(-10), Process.GetCurrentProcess().StartTime.ToUniversalTime());

    SafeDateTimeClockSyncData Sync(ISafeDateTimeClock clock)
    {
        // Subscribes before the query starts, so that no outcome is missed. Handlers stay attached
        // when one clock is synced repeatedly, and TrySetResult lets the old ones fire without an
        // exception.
        var outcome = new TaskCompletionSource<SafeDateTimeClockSyncData>();
        clock.OnFinishSync += data => outcome.TrySetResult(data);
        clock.Sync();
        return Game.Await(outcome.Task);
    }

    sealed class Runner : Component;
}
