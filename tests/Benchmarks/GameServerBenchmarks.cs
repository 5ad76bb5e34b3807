/*
 * Measures round trips between a platform connection and a game server in the same process.
 * Connect starts the account and game servers, builds the connection against them and waits until
 * it is connected. Both request benchmarks go through Send, which starts 1,000 requests at once
 * and runs frames until they are answered, while IdleFrame gives the cost of a frame without
 * requests for comparison.
 */
using Google.Protobuf.WellKnownTypes;
using Loopback;
using Tessary.Platform;
using Tessary.Platform.Metagame;

namespace Benchmarks;

/// <summary>Requests to a server on this computer, from a game that does nothing but run frames.</summary>
public class GameServerBenchmarks
{
    const int Requests = 1000;
    const string Route = "metagame.ping.ping";

    static readonly Int32Value Ping = new() { Value = 1 };

    WebServer _accounts = null!;
    GameServer _server = null!;
    HeadlessGame _game = null!;
    IMetagameConnection _connection = null!;

    [GlobalSetup]
    public void Connect()
    {
        (_game, _accounts, _server) = (Game.Headless(), new(), new() { KeepsRequests = false });
        _accounts.Attach();
        _accounts.ServeAccounts();
        // Echoes the body, so the server adds hardly any work of its own.
        _server.On(Route, request => request.Answer(request.Body));
        _connection = new TessaryPlatformBuilder(new TessaryPlatformOptions("benchmark", PlatformEnvironment.Production))
            .WithMetagameConnection(GameServer.Host, _server.Port, "devstack", _server.Options())
            .Build().MetagameConnection!;
        _game.Await(_connection.Connect());
    }

    [GlobalCleanup]
    public void End()
    {
        _game.Dispose();
        _server.Dispose();
        _accounts.Dispose();
    }

    /// <summary>
    /// The measured time is divided by this number, so the result is per request and not per batch.
    /// </summary>
    [Benchmark(OperationsPerInvoke = Requests)]
    public void Queued() => Send(() => _connection.QueueRequest<Int32Value>(Route, () => Ping, default).Response);

    [Benchmark(OperationsPerInvoke = Requests)]
    public void Independent() => Send(() => _connection.Request<Int32Value>(Route, Ping));

    [Benchmark]
    public void IdleFrame() => _game.RunFrame();

    void Send(Func<Task<Result<Int32Value>>> request)
    {
        Task<Result<Int32Value>[]> all = Task.WhenAll(Enumerable.Range(0, Requests).Select(_ => request()));
        // Frames are run here instead of blocking on the task, since this thread is the one that
        // drives the game.
        while (!all.IsCompleted)
            _game.RunFrame();
        // An unsuccessful answer is a value and not an exception; unchecked, quick failures would
        // pass for fast requests.
        if (!Array.TrueForAll(all.Result, result => result.IsSuccessful))
            throw new InvalidOperationException("A request has failed.");
    }
}
