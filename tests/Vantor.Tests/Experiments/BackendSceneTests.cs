/*
 * Runs the two backend scenes in a headless game against local servers, and judges them by their
 * log, their labels and the requests that arrived. A test first registers the server's answers,
 * then calls Open, then waits for a line or a request. The test framework makes a new instance for
 * each test, so servers and log start out empty every time.
 */
using System.Collections.Concurrent;
using Google.Protobuf.WellKnownTypes;
using Loopback;
using Vantor.Backend.Services.Dotnet.Logic.Api;
using Vantor.Prototypes;
using Vantor.Scenes._Test.BackendTest;

namespace Vantor.Tests.Experiments;

public sealed class BackendSceneTests : IDisposable
{
    const string Ping = "metagame.ping.ping", Success = "Great SUCCESS!";

    readonly WebServer _accounts = new();
    readonly GameServer _server = new();
    /// <summary>
    /// A concurrent queue, so that a line logged on another thread cannot upset a test that is
    /// reading.
    /// </summary>
    readonly ConcurrentQueue<string> _log = [];

    /// <summary>
    /// Runs after the test method has ended, so the game, held by a using there, is closed before
    /// its servers.
    /// </summary>
    public void Dispose()
    {
        _server.Dispose();
        _accounts.Dispose();
    }

    [Fact]
    public void An_answered_ping_is_a_success_in_the_log_and_on_the_screen()
    {
        // Answers with the value it was sent, so the server adds nothing of its own.
        _server.On<Int32Value>(Ping, ping => ping);
        using HeadlessGame game = Open(nameof(BackendConnectionTest));

        game.Await(() => game.Scenes.Current.FindAll<Label>().Any(label => label.Text == Success));

        Assert.Equal(1, Assert.Single(_server.Requests).Read<Int32Value>().Value);
        Assert.Single(_log, Success);
    }

    /// <summary>
    /// In the first case the login works but nothing is registered for the ping, so the server
    /// knows no such route. In the second there is no account server to log in to.
    /// </summary>
    [Theory]
    [InlineData(true, "The ping failed: No such route")]
    [InlineData(false, "The connection failed: ")]
    public void A_failure_is_logged_in_place_of_the_success(bool canLogIn, string error)
    {
        using HeadlessGame game = Open(nameof(BackendConnectionTest), canLogIn);
        // A logged error otherwise ends the run with an exception, as the last test shows.
        game.Tolerated = [error];

        game.Await(() => _log.Any(line => line.StartsWith(error)), timePasses: !canLogIn);
        // Goes on for a second, so that a success logged after the failure would be caught.
        game.Run(seconds: 1);

        Assert.DoesNotContain(Success, _log);
    }

    [Fact]
    public void The_logic_services_answer_is_logged()
    {
        _server.On<LogicRequest>("dotnet.logic.invoke", _ => new LogicResponse { Payload = "a quest" });
        using HeadlessGame game = Open(nameof(LogicServiceTest));

        game.Await(() => _log.Contains("""Response { "payload": "a quest" }"""));

        LogicRequest sent = Assert.Single(_server.Requests).Read<LogicRequest>();
        Assert.Equal(("/Quest/GenerateWithMgr", LogicRequest.Types.Method.Post, "{}"), (sent.Route, sent.Method, sent.Payload));
    }

    [Fact]
    public void Without_a_login_the_response_is_empty()
    {
        using HeadlessGame game = Open(nameof(LogicServiceTest), canLogIn: false);

        // Contains compares whole lines here, so this is a response with nothing after the space.
        game.Await(() => _log.Contains("Response "), timePasses: true);

        Assert.Empty(_server.Lines);
    }

    [Fact]
    public void Closing_while_the_server_is_silent_is_no_error()
    {
        // The ping is taken in but never answered, so the game closes while the scene still waits.
        _server.On(Ping, _ => { });
        // The block ends before the log is checked, because lines written during closing count
        // too.
        using (HeadlessGame game = Open(nameof(BackendConnectionTest)))
            game.Await(() => _server.Requests.Count == 1);

        Assert.DoesNotContain(_log, line => line == Success || line.StartsWith("The ping failed"));
    }

    [Fact]
    public void A_platform_without_a_connection_ends_the_test_with_an_error()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);

        // Added to a plain setup instead of through Open, so no server address is given.
        game.Scenes.Current.Add<BackendConnectionTest>();

        Assert.Contains("no metagame connection", Assert.Throws<LoggedErrorException>(() => game.Run(seconds: 1)).Message);
    }

    HeadlessGame Open(string scene, bool canLogIn = true)
    {
        GameSetup setup = TestScenes.Opening(scene, new(GameServer.Host, _server.Port));
        // ServeAccounts stands before the setup's own steps, so that accounts are served by the
        // time those steps run. The log sink is added to the existing ones and does not replace
        // them.
        return Game.Headless(setup with
        {
            Start = [ServeAccounts, .. setup.Start],
            LogSinks = [.. setup.LogSinks, entry => _log.Enqueue(entry.Text)],
        });

        void ServeAccounts(Game _)
        {
            if (!canLogIn)
                return;
            _accounts.Attach();
            _accounts.ServeAccounts();
        }
    }
}
