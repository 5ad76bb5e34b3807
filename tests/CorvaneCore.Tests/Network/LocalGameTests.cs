/*
 * Plays server, clients and discovery against each other over loopback sockets. The constructor
 * starts a server that most tests share; Join logs a client in, and Await runs frames until the
 * network has caused what a test waits for. What the server reports is collected in _events, and
 * what a client is told in its Heard list, so the tests compare whole sequences and also notice
 * events that should not have come.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using CorvaneCore.Network;
using CorvaneCore.Network.Messages;

namespace CorvaneCore.Tests.Network;

/// <summary>A server and its players on this machine, all on one game's thread.</summary>
public sealed class LocalGameTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();
    readonly CancellationTokenSource _end = new();
    readonly Server _server = new();
    readonly List<string> _events = [];
    readonly Task _serving;
    readonly int _port;

    public LocalGameTests()
    {
        // The discovery test moves the clock by hand and checks it to the millisecond, so frames
        // must not add time of their own.
        _game.Step = 0;
        // Port 0 lets the system pick a free port, so test runs don't collide. The number is read
        // right below, so the server must be listening when StartAsync returns its task.
        _serving = _server.StartAsync(0, (_, name) => name != "Troll", id => _events.Add($"{id} left"), OnMessage, _end.Token);
        _port = _server.Port!.Value;
    }

    public void Dispose()
    {
        _end.Cancel();
        // The server has to end without an exception, and it needs frames to get there, so the
        // game is disposed last.
        Await(() => _serving.IsCompletedSuccessfully);
        _server.StopAccepting();
        _end.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void Everybody_hears_who_is_there_after_each_login()
    {
        Player ann = Join("1", "Ann"), bob = Join("2", "Bob");
        // Join returns at Bob's first status, when Ann may not have received hers yet.
        Await(() => ann.Heard.Count == 2);

        Assert.Equal(["Ann", "Ann Bob"], ann.Heard);
        Assert.Equal(["Ann Bob"], bob.Heard);
    }

    [Theory]
    [InlineData("2", "Troll")]
    [InlineData("1", "Ann's double")]
    public void A_refused_or_doubled_login_is_closed_and_disturbs_nobody(string id, string name)
    {
        Player ann = Join("1", "Ann");

        Player unwelcome = Join(id, name);
        // Ann's message shows that her session still works, and the single event at the end shows
        // that nobody was reported as leaving.
        ann.Client.Send(new PlayerAction(4, 0, []));
        Await(() => _events.Count > 0);

        Assert.True(unwelcome.Session.IsFaulted);
        Assert.Equal(["1 plays round 4"], _events);
    }

    [Fact]
    public void Players_are_served_on_after_the_door_is_shut_until_they_send_nonsense()
    {
        Player ann = Join("1", "Ann");
        _server.StopAccepting();

        // The listener is closed by now, so this login fails in the socket and Join returns
        // because the session has ended.
        Player late = Join("2", "Bob");
        ann.Client.Send(new PlayerAction(1, 0, []));
        // A bare string is no message the server accepts: it ends Ann's session, and the server
        // reports her as gone.
        ann.Client.Send("nonsense");
        Await(() => ann.Session.IsCompleted);

        Assert.IsType<SocketException>(late.Session.Exception?.InnerException);
        Assert.Equal(["1 plays round 1", "1 left"], _events);
    }

    [Fact]
    public void A_server_that_was_stopped_can_be_started_again()
    {
        // The first run gets its own token, so that it can be ended while _end stays usable for
        // the second.
        using var firstEnd = new CancellationTokenSource();
        Server server = new();
        Task first = Start(firstEnd.Token);
        firstEnd.Cancel();
        Await(() => first.IsCompleted);
        server.StopAccepting();

        Start(_end.Token).Drop();
        // The restarted server may have another port, so it is asked for again.
        Player ann = Join("1", "Ann", server.Port);
        server.StopAccepting();

        Assert.Equal(["Ann"], ann.Heard);

        Task Start(CancellationToken token) => server.StartAsync(0, (_, _) => true, _ => { }, OnMessage, token);
    }

    [Fact]
    public void Of_all_that_has_come_by_now_a_login_goes_before_a_message()
    {
        var steps = new Steps();
        // From here the server's continuations are queued in Steps and run only when the test
        // calls Next()(), which fixes the order that sockets would otherwise decide.
        SynchronizationContext.SetSynchronizationContext(steps);
        Server server = new();
        server.StartAsync(0, OnJoin, _ => { }, OnMessage, _end.Token).Drop();
        using MessageClient ann = Connect();
        // Each such call lets the server take in one thing: here Ann's connection, then her login,
        // then Bob's connection.
        steps.Next()();
        ann.Send(new LoginRequest("1", "Ann"));
        steps.Next()();
        using MessageClient bob = Connect();
        steps.Next()();

        using MessageClient cy = Connect();
        Action welcomeCy = steps.Next();   // before the server gets to it, the others write
        // Ann's action is sent and taken in before Bob's login, yet the expected events have "2
        // joins" first. Both are waiting when welcomeCy lets the server go on, and it must then
        // prefer the login.
        ann.Send(new PlayerAction(1, 0, []));
        steps.Next()();
        bob.Send(new LoginRequest("2", "Bob"));
        steps.Next()();
        welcomeCy();

        server.StopAccepting();
        Assert.Equal(["1 joins", "2 joins", "1 plays round 1"], _events);

        MessageClient Connect() => new(new TcpClient("127.0.0.1", server.Port!.Value));

        bool OnJoin(string id, string name)
        {
            _events.Add($"{id} joins");
            return true;
        }
    }

    [Fact]
    public void A_server_is_known_from_its_first_call_until_two_seconds_after_its_last()
    {
        NetworkManager finder = _game.Scenes.Current.Add<NetworkManager>(it =>
        {
            // The finder calls to its own port on loopback, so it hears itself and no other
            // machine takes part.
            it.Audience = new(IPAddress.Loopback, _port);
            it.IsListening = it.IsAnnouncing = true;
            it.ServerAdded += id => _events.Add($"+{id}");
            it.ServerRemoved += id => _events.Add($"-{id}");
        });
        Await(() => _events.Count > 0);
        finder.IsAnnouncing = false;

        // Exactly two seconds after the last call the server still counts as present; one
        // millisecond more removes it.
        _game.Now += TimeSpan.FromSeconds(2);
        _game.RunFrame();
        Assert.Equal(["+127.0.0.1"], _events);

        _game.Now += TimeSpan.FromMilliseconds(1);
        _game.RunFrame();
        Assert.Equal(["+127.0.0.1", "-127.0.0.1"], _events);
    }

    /// <summary>
    /// The cast lets any message other than a PlayerAction fail.
    /// </summary>
    void OnMessage(string id, object message) => _events.Add($"{id} plays round {((PlayerAction)message).RoundNumber}");

    Player Join(string id, string name, int? port = null)
    {
        Client client = new();
        List<string> heard = [];
        Task session = client.LoginAsync(
            $"127.0.0.1:{port ?? _port}", id, name, status => heard.Add(string.Join(' ', ((ServerStatus)status).Players.Values)), _end.Token);
        // A refused login never gets a status, so the end of the session must also stop the wait.
        Await(() => heard.Count > 0 || session.IsCompleted);
        return new(client, session, heard);
    }

    /// <summary>Sockets take real time, which frames don't wait for.</summary>
    void Await(Func<bool> condition)
    {
        // The condition is tested before the first frame, so nothing runs if it already holds.
        // After a minute the test fails instead of hanging.
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1), "The network never answered.");
            _game.RunFrame();
        }
    }

    sealed record Player(Client Client, Task Session, List<string> Heard);

    /// <summary>Hands out, one by one, what goes on because a socket is ready.</summary>
    sealed class Steps : SynchronizationContext
    {
        /// <summary>
        /// Sockets may post from other threads while the test takes steps out, so the queue must be
        /// thread-safe.
        /// </summary>
        readonly BlockingCollection<Action> _posted = [];

        public override void Post(SendOrPostCallback d, object? state) => _posted.Add(() => d(state));

        /// <summary>
        /// Waits up to a minute for a step to arrive and throws if none does; running it is left to
        /// the caller.
        /// </summary>
        public Action Next() => _posted.TryTake(out Action? step, TimeSpan.FromMinutes(1)) ? step : throw new TimeoutException();
    }
}
