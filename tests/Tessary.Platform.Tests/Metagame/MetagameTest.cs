/*
 * Gives each test a game server of its own, a transport that runs on a manual clock, and a
 * platform connection that is built on first use. Options are handed over at that moment, so a
 * test changes them before it first touches Connection or Connect. Build also records the
 * connection's events in Events, which tests compare as plain strings.
 */
using Google.Protobuf.WellKnownTypes;
using Karrow;
using Karrow.Transport;
using Tessary.Platform.Metagame;

namespace Tessary.Platform.Tests.Metagame;

/// <summary>A game with a game server. The transport's clock stands still until a test moves it, so nothing times out by accident.</summary>
public abstract class MetagameTest : PlatformTest
{
    protected const string Ping = "metagame.ping.ping";

    /// <summary>The server leaves these unanswered.</summary>
    protected const string Held = "metagame.test.held";

    readonly ManualClock _clock = new();

    protected MetagameTest()
    {
        Layer.Replace<IKarrowLibrary>(new TcpKarrowLibrary(_clock));
        Options = GameServer.Options();
        GameServer.On<Int32Value>(Ping, ping => Number(ping.Value + 1));
        GameServer.On(Held, _ => { });
    }

    protected GameServer GameServer { get; } = new();
    protected MetagameConnectionOptions Options { get; }

    /// <summary>Those of the connection, by name, with the code of their error.</summary>
    protected List<string> Events { get; } = [];

    /// <summary>Built when it is first asked for, with a login under way.</summary>
    protected IMetagameConnection Connection
    {
        get
        {
            if (field is null)
            {
                // The accounts must be served before the build, which already sets the login
                // going.
                Server.ServeAccounts();
                field = Build(Builder());
            }
            return field;
        }
    }

    public override void Dispose()
    {
        // The platform is taken down while the server still runs, and the server is disposed even
        // if that throws.
        using (GameServer)
            base.Dispose();
    }

    protected static Int32Value Number(int value) => new() { Value = value };

    protected static MetagameServerError ErrorOf<T>(Result<T> result) => Assert.IsType<MetagameServerError>(result.Exception);

    protected IMetagameConnection Build(TessaryPlatformBuilder builder)
    {
        Platform = (TessaryPlatform)builder
            .WithLoggerOptions(new(PlatformLogLevel.Info))
            .WithMetagameConnection(GameServer.Host, GameServer.Port, "devstack", Options)
            .Build();
        IMetagameConnection connection = Platform.MetagameConnection!;
        connection.OnConnected += () => Events.Add("connected");
        connection.OnReconnected += () => Events.Add("reconnected");
        connection.OnKicked += () => Events.Add("kicked");
        // Trim drops the blank that is left when there is no error, so a plain loss reads
        // "disconnected".
        connection.OnDisconnected += error => Events.Add($"disconnected {error?.Code}".Trim());
        connection.OnFailedToConnect += error => Events.Add($"failed {error.Code}");
        return connection;
    }

    protected void Connect() => Assert.Null(Game.Await(Connection.Connect()).Exception);

    protected Task<Result<Int32Value>> Queue(string route, int number = 0, bool handlesError = false) =>
        Connection.QueueRequest<Int32Value>(route, () => Number(number), new(handlesError)).Response;

    protected void Pass(double seconds)
    {
        // The clock moves before the frame runs, so whatever has just fallen due is seen in that
        // same frame.
        _clock.Ticks += TimeSpan.FromSeconds(seconds).Ticks;
        Game.RunFrame();
    }

    protected bool HasSaid(string text) => Logged.Any(entry => entry.Text.Contains(text));

    sealed class ManualClock : TimeProvider
    {
        public long Ticks { get; set; }
        /// <summary>
        /// One timestamp unit is one TimeSpan tick, so Pass(0.25) adds 2,500,000 and is measured as
        /// exactly 250 ms. Wall time and timers of TimeProvider are not overridden and stay real.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Ticks;
    }
}
