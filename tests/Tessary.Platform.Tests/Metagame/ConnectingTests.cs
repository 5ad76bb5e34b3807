/*
 * Follows a metagame connection from login and handshake through loss, reconnection, kick and
 * disposal, against a test server. GameServer.Greet decides what a newly opened line gets,
 * GameServer.Line is the line to act on, and Events collects what the connection reports. Two
 * kinds of waiting are mixed: Pass moves the connection's time on for timeouts, retries and
 * heartbeats, while Game.Await waits until something has really happened on the line or in a task.
 * A test therefore awaits the state it needs before it passes time or interrupts.
 */
using System.Text.Json.Nodes;
using Google.Protobuf.WellKnownTypes;
using Tessary.Platform.Account;
using Tessary.Platform.Metagame;

namespace Tessary.Platform.Tests.Metagame;

public sealed class ConnectingTests : MetagameTest
{
    [Fact]
    public void It_waits_for_the_login_and_names_the_computer_and_the_account()
    {
        Task<Result> connecting = Connection.Connect();
        // Set after Connect was called and still sent, so the parameters are read once the login
        // is through.
        Options.HandshakeParameters["mood"] = "\"é\"\n";

        Assert.True(Game.Await(connecting).IsSuccessful);

        (string program, string text) = GameServer.Line.Hello!.Value;
        JsonObject handshake = JsonNode.Parse(text)!.AsObject();
        IPlayerAccount account = ((IPlatformAccountManagerInternal)Platform.Account).Account!;
        // The order is checked too: device entries come first, then the custom parameters, then
        // the tenant and the account.
        Assert.Equal(
            ["stack", "fiu", "bundleId", "deviceType", "language", "osVersion", "region", "mood", "tenantID", "accountID", "securityToken"],
            handshake.Select(entry => entry.Key));
        Assert.StartsWith($$"""{"stack":"devstack","fiu":"{{Platform.Identification.DeviceId}}","bundleId":"com.example.test",""", text);
        // Compared with the raw text, since parsing would hide the escaping: quotes and line break
        // are escaped, the é is sent as it is.
        Assert.Contains("""
            "mood":"\"é\"\n"
            """, text);
        Assert.Equal((account.Id, account.SecurityToken), ((string?)handshake["accountID"], (string?)handshake["securityToken"]));
        Assert.EndsWith(" 1 1.2.3", program);
        Assert.Equal(["connected"], Events);
        Assert.False(HasSaid(account.SecurityToken!));
    }

    [Theory]
    [InlineData(false, "client is not authenticated")]
    [InlineData(true, "authentication failed")]
    public void Without_a_login_the_server_is_not_called(bool triesToLogIn, string reason)
    {
        // Refuses the login in the case that tries one; in the other case no login is started, and
        // the reason in the message differs accordingly.
        Server.On("POST accounts.test", new WebAnswer(400));
        Game.Tolerated = [""];
        IMetagameConnection connection = Build(Builder(triesToLogIn));
        MetagameConnectionError? heard = null;
        connection.OnFailedToConnect += error => heard = error;

        Result result = Game.Await(connection.Connect(), timePasses: true);

        // The event and the result carry the very same error object.
        Assert.Same(heard, result.Exception);
        Assert.Equal(("TBD", $"Could not connect to Metagame server because {reason}."), (heard!.Code, heard.Message));
        Assert.Empty(GameServer.Lines);
    }

    [Theory]
    [InlineData(-1, 1)]
    [InlineData(0, 1)]
    [InlineData(2, 3)]
    public void Only_the_last_failed_attempt_is_reported(int retries, int attempts)
    {
        (Options.ConnectionRetries, GameServer.Greet) = (retries, line => line.Cut());

        Assert.False(Game.Await(Connection.Connect()).IsSuccessful);

        // One attempt plus the retries, where -1 counts as 0: 2 retries open 3 lines. The failures
        // before the last one raise no event.
        Assert.Equal(attempts, GameServer.Lines.Count);
        Assert.Equal(["failed TransportError"], Events);
    }

    [Fact]
    public void A_server_that_sends_no_welcome_is_given_up_in_time()
    {
        (Options.ConnectionTimeoutInSeconds, GameServer.Greet) = (4, _ => { });
        Task<Result> connecting = Connection.Connect();
        // The greeting must have arrived before time moves, so that the 4 seconds are spent
        // waiting for the welcome: still pending at 3.9, given up at 4.0.
        Game.Await(() => GameServer.Lines is [{ Hello: not null }]);

        Pass(3.9);
        Assert.False(connecting.IsCompleted);
        Pass(0.1);

        Assert.Equal(["failed Timeout"], Events);
        Game.Await(() => !GameServer.Line.IsOpen);
    }

    [Theory]
    [InlineData("disconnect")]
    [InlineData("force")]
    [InlineData("kick")]
    [InlineData("clear")]
    [InlineData("dispose")]
    public void Whatever_interrupts_a_connect_ends_it(string interruption)
    {
        // The server stays silent, which keeps the connect pending until the interruption.
        GameServer.Greet = _ => { };
        Task<Result> connecting = Connection.Connect();
        Game.Await(() => GameServer.Lines is [{ Hello: not null }]);

        // The last arm serves both "disconnect" and "force". Clearing the subscriptions has to end
        // a pending connect as well, or its task would wait on.
        Action interrupt = interruption switch
        {
            "kick" => GameServer.Line.Kick,
            "clear" => Connection.ClearAllSubscriptions,
            "dispose" => Connection.Dispose,
            _ => () => Connection.Disconnect(isForceful: interruption == "force"),
        };
        interrupt();

        Assert.Equal("TBD", Assert.IsType<MetagameConnectionError>(Game.Await(connecting).Exception).Code);
    }

    [Fact]
    public void A_connection_that_is_disposed_during_the_login_never_dials()
    {
        Task<Result> connecting = Connection.Connect();
        Connection.Dispose();

        Assert.False(Game.Await(connecting).IsSuccessful);
        // Without waiting for the login to finish, the empty list of lines would prove nothing.
        Game.Await(() => ((IPlatformAccountManagerInternal)Platform.Account).Account != null);
        Assert.Empty(GameServer.Lines);
    }

    [Fact]
    public void A_new_login_is_waited_for_even_if_the_old_connection_is_won_back_meanwhile()
    {
        Connect();
        var accounts = (IPlatformAccountManagerInternal)Platform.Account;
        var login = new TaskCompletionSource();
        // The answer is held back until login is completed below, so the second Connect has a
        // login to wait for.
        Server.On("POST accounts.test/accounts:authenticate", WebAnswer.Json(new { accountId = accounts.Account!.Id }) with { After = login.Task });
        accounts.Authenticate();
        Task<Result> connecting = Connection.Connect();

        GameServer.Line.Cut();
        Game.Await(() => !Connection.IsConnected);
        // A tenth of a second makes the first reconnection attempt due. The line is back then, but
        // the connect must still wait for the login.
        Pass(0.1);
        Game.Await(() => Connection.IsConnected);
        Assert.False(connecting.IsCompleted);
        login.SetResult();

        Assert.True(Game.Await(connecting).IsSuccessful);
    }

    [Fact]
    public void Connecting_again_keeps_the_line_and_reports_everything_once()
    {
        Connect();
        Connect();
        // The second Connect opens no new line but reports "connected" again; the kick is reported
        // once.
        Assert.Single(GameServer.Lines).Kick();

        Game.Await(() => !GameServer.Line.IsOpen);
        Assert.Equal(["connected", "connected", "kicked"], Events);
    }

    [Theory]
    [InlineData(false, "connected")]
    [InlineData(true, "connected,disconnected")]
    public void Only_a_forceful_disconnect_is_reported(bool isForceful, string events)
    {
        Connect();
        Connection.Disconnect(isForceful);
        // Gives an event the chance to be delivered, so that the quiet case is really tested.
        Game.RunFrame();

        Game.Await(() => !GameServer.Line.IsOpen);
        Assert.Equal((events, false), (string.Join(',', Events), Connection.IsConnected));
    }

    [Fact]
    public void A_listener_may_connect_anew_when_it_hears_of_the_end()
    {
        Connect();
        Task<Result>? again = null;
        // The new connect starts inside the callback, so whatever the kick still tears down
        // afterwards must leave it alone.
        Connection.OnKicked += () => again = Connection.Connect();

        GameServer.Line.Kick();

        Game.Await(() => again != null);
        Assert.True(Game.Await(again!).IsSuccessful);
    }

    [Fact]
    public void A_lost_line_is_won_back_without_a_word_and_what_has_waited_is_sent()
    {
        Connect();
        var open = Queue(Held);
        // The request must have reached the server before the cut. It then fails with "Reset",
        // while the one queued during the outage is sent on the new line and answered with 7 + 1.
        Game.Await(() => GameServer.Requests.Count == 1);

        GameServer.Line.Cut();
        Assert.Equal("Reset", ErrorOf(Game.Await(open)).Code);
        var waiting = Queue(Ping, 7);
        Pass(0.1);

        Assert.Equal(8, Game.Await(waiting).Value!.Value);
        // The loss itself is not reported, but the regained line shows up as a second "connected".
        Assert.Equal(["connected", "connected"], Events);
    }

    /// <summary>
    /// Six lines are the first one plus five attempts. The count is the same when the server
    /// welcomes and then cuts, so a brief welcome does not start the attempts afresh.
    /// </summary>
    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 6)]
    [InlineData(true, true, 6)]
    public void The_game_hears_when_the_connection_is_lost_for_good(bool reconnects, bool letsIn, int lines)
    {
        (Options.IsAutomaticReconnectionEnabled, Options.ConnectionTimeoutInSeconds) = (reconnects, -1);
        Connect();

        GameServer.Greet = line =>
        {
            if (letsIn)
                line.Welcome();
            line.Cut();
        };
        GameServer.Line.Cut();
        Game.Await(() =>
        {
            // Time moves while the connection is down, to bring the next attempt due, and stands
            // still while it is up.
            Pass(Connection.IsConnected ? 0 : 1);
            return Events[^1] != "connected";
        });

        Assert.Equal(("disconnected TransportError", lines), (Events[^1], GameServer.Lines.Count));
    }

    [Fact]
    public void A_client_that_is_told_to_reconnect_says_so()
    {
        var status = new MetagameClientStatusEventHandler();
        status.OnConnectedEvent += _ => Events.Add("connected");
        status.OnReconnectedEvent += _ => Events.Add("reconnected");
        IMetagameClient client = new MetagameClientBuilder(
            Options.ToMetagameClientOptions(), Platform.DeviceInfo, Platform.Identification, Platform.Logger).Build();
        // Set before connecting, so that the first event is not missed. The client is used
        // directly, without an account, hence the logged remark.
        client.StatusHandler = status;
        client.Connect();
        Game.Await(client.IsConnected);

        client.ForceDisconnect();
        client.Reconnect();
        Game.Await(client.IsConnected);

        Assert.Equal(["connected", "reconnected"], Events);
        Assert.True(HasSaid("Account was not set on MetagameClient"));
    }

    [Fact]
    public void A_server_that_stops_echoing_heartbeats_counts_as_lost()
    {
        Options.IsAutomaticReconnectionEnabled = false;
        Connect();
        Pass(15);
        Game.Await(Queue(Ping));   // its answer comes behind the echo

        // From here heartbeats get no echo. After 15 + 29 = 44 seconds the connection still
        // stands; at 45 it ends with a timeout, which is reported because reconnection is off.
        GameServer.Line.IsMute = true;
        Pass(15);
        Pass(29);
        Assert.True(Connection.IsConnected);
        Pass(1);

        Assert.Equal(["connected", "disconnected Timeout"], Events);
    }

    [Fact]
    public void A_server_that_is_busy_sending_does_not_count_as_lost()
    {
        using var done = new ManualResetEventSlim();
        int news = 0;
        Options.IsAutomaticReconnectionEnabled = false;
        GameServer.On(Held, request =>
        {
            done.Wait();   // it reads no heartbeats meanwhile
            request.Answer(request.Body);
        });
        Connect();
        Connection.Subscribe<Int32Value>("news", _ => news++);
        Task<Result<Int32Value>> request = Queue(Held, 7);
        Game.Await(() => GameServer.Requests.Count == 1);

        // After the first 15 seconds the pushes come 29 seconds apart, 87 in total. That is far
        // beyond the 30 seconds a silent server gets, so incoming pushes must count as signs of
        // life.
        Pass(15);
        for (int pushes = 1; pushes < 4; pushes++)
        {
            Pass(29);
            GameServer.Line.Push("news", Number(0));
            // Also stops on a lost connection, so that a failure shows in the final assertion
            // instead of an endless wait.
            Game.Await(() => news == pushes || !Connection.IsConnected);
        }
        done.Set();

        Assert.Equal(7, Game.Await(request).Value?.Value);
    }

    [Fact]
    public void A_kick_is_heard_although_the_server_hangs_up_behind_it_and_the_client_is_sending()
    {
        Options.IsAutomaticReconnectionEnabled = false;
        Connect();
        byte[] push = [0, 0, 0, 7, 7, 0, 0, 0, 0, 0, 0], kick = [0, 0, 0, 7, 8, 0, 0, 0, 0, 0, 0];
        GameServer.Line.SendRaw([.. Enumerable.Repeat(push, 1100).SelectMany(bytes => bytes), .. kick]);   // more than is read before the next frame
        GameServer.Line.Cut();

        // Keeps writing to a line that the server has cut while the kick is still unread behind
        // 1100 pushes. A failed write must not end the connection as a transport error before the
        // kick is read.
        for (int i = 0; i < 20; i++)
        {
            Connection.Request<Int32Value>(Held, Number(0)).Drop();
            Thread.Sleep(1);
        }

        Game.Await(() => !Connection.IsConnected && Events.Count > 1);
        Assert.Equal(["connected", "kicked"], Events);
    }

    [Fact]
    public void The_connection_is_announced_before_a_request_that_has_waited_can_end_it()
    {
        // Logs the account in, which the mocked connection below shares.
        Connect();
        using var mocked = new MetagameConnection(
            (IPlatformAccountManagerInternal)Platform.Account, Platform.Logger, Platform.Threading, new MockMetagameClientBuilder().Build(), new());
        List<string> heard = [];
        mocked.OnConnected += () => heard.Add("connected");
        mocked.OnDisconnected += _ => heard.Add("disconnected");
        // Queued before the connection exists and unknown to the mock, which answers 404. Because
        // that brings the connection down, "connected" must be announced before waiting requests
        // are sent.
        Task<Result<string>> refused = mocked.QueueRequest<string>("unknown", () => null, new(ShouldHandleError: true)).Response;

        Assert.True(Game.Await(mocked.Connect()).IsSuccessful);
        Assert.Equal("404", ErrorOf(Game.Await(refused)).Code);
        Assert.Equal(["connected", "disconnected"], heard);
    }

    [Fact]
    public void A_connect_that_throws_spoils_no_later_one()
    {
        // Makes the handshake too large, so that Connect throws instead of returning a failed
        // result. No event comes of it, and the next attempt starts clean.
        Options.HandshakeParameters["ballast"] = new('x', 17_000_000);
        Assert.Equal("Error when Connect was called", Assert.ThrowsAny<Exception>(Connect).Message);

        Options.HandshakeParameters.Remove("ballast");
        Connect();
        Assert.Equal(["connected"], Events);
    }

    [Fact]
    public void With_its_events_silenced_it_still_connects_and_sends()
    {
        // Removes the test's own listeners too, so Events stays empty. Sending what has waited
        // must not depend on those subscriptions.
        Connection.ClearAllSubscriptions();
        var waiting = Queue(Ping);

        Connect();

        Assert.True(Game.Await(waiting).IsSuccessful);
        Assert.Empty(Events);
    }

    [Fact]
    public void The_end_of_the_game_closes_a_line_that_nobody_has_disposed()
    {
        Connect();

        Restart();

        Game.Await(() => !GameServer.Line.IsOpen);
    }

    [Fact]
    public void An_idle_connection_makes_no_garbage()
    {
        Connect();
        // Lets one-time allocations happen before the measured five seconds, in which not a single
        // byte may be allocated.
        Game.Run(seconds: 1);

        Assert.Equal(0, Garbage.BytesOf(() => Game.Run(seconds: 5)));
    }
}
