/*
 * Floods one connection with 3000 numbered requests while the game server cuts, kicks, stalls,
 * garbles or refuses some of them, repeatably by seed. Call starts a request and notes its end in
 * _ended, AwaitEnds holds the loop back until enough have ended, and Misbehave picks on the server
 * what each request gets. The checks come last, after Dispose, because they need the complete list
 * and a connection with no work left.
 */
using Google.Protobuf.WellKnownTypes;

namespace Tessary.Platform.Tests.Metagame;

public sealed class HostileServerTests : MetagameTest
{
    const int Requests = 3000, AtOnce = 8;
    const string Route = "metagame.test.luck";

    readonly List<(int Number, bool IsQueued, bool IsAnswered)> _ended = [];
    readonly List<WeakReference> _parameters = [];

    [Theory]
    [InlineData(1, true, false)]
    [InlineData(2, false, false)]
    [InlineData(3, true, true)]
    public void Every_request_ends_once_those_of_the_queue_in_order_and_nothing_stays_behind(int seed, bool reconnects, bool handlesErrors)
    {
        (Options.IsAutomaticReconnectionEnabled, Options.ConnectionTimeoutInSeconds) = (reconnects, -1);
        Game.Tolerated = ["While parsing a protocol message"];
        // The request's number seeds its fate: with seed 2, request 5 draws from Random(6005), in
        // whatever order the requests arrive.
        GameServer.On(Route, request => Misbehave(request, new Random(seed * Requests + request.Read<Int32Value>().Value)));
        Connect();
        Connection.OnKicked += () => Connection.Connect().Drop();
        Connection.OnDisconnected += _ => Connection.Connect().Drop();
        Connection.OnFailedToConnect += _ => Connection.Connect().Drop();

        var chance = new Random(seed);
        for (int number = 0; number < Requests; number++)
        {
            Call(number, isQueued: chance.Next(2) == 0, handlesErrors && chance.Next(10) == 0).Drop();
            // Keeps at most nine requests open: once number 100 is started, 101 are out and 92
            // must have ended.
            AwaitEnds(number - AtOnce);
        }
        AwaitEnds(Requests);
        Connection.Dispose();
        Game.Await(() => GameServer.Lines.All(line => !line.IsOpen));

        int[] queued = [.. _ended.Where(request => request.IsQueued).Select(request => request.Number)];
        int[] received = [.. GameServer.Requests.Select(request => request.Read<Int32Value>().Value)];
        Assert.Equal(Enumerable.Range(0, Requests), _ended.Select(request => request.Number).Order());
        Assert.Equal(queued.Order(), queued);
        // No request may reach the server twice, not even across a reconnect.
        Assert.Equal(received.Distinct(), received);
        Assert.InRange(_ended.Count(request => request.IsAnswered), Requests / 10, Requests - 100);
        Assert.True(GameServer.Lines.Count > 20);
        // The test still references the disposed connection, so a message kept anywhere inside it
        // would survive this collection and be found.
        GC.Collect();
        Assert.DoesNotContain(_parameters, parameters => parameters.IsAlive);
    }

    static void Misbehave(GameRequest request, Random chance)
    {
        byte[] rubbish = new byte[chance.Next(1, 40)];
        chance.NextBytes(rubbish);
        // Out of 200 draws, 0 to 6 bring one mishap each, 7 to 9 a refusal, 10 to 19 a double
        // answer, and the other 180 a plain echo.
        Action act = chance.Next(200) switch
        {
            0 => request.Line.Cut,
            1 => request.Line.Kick,
            2 => () => request.Line.SendRaw(rubbish),
            3 => () => request.Line.SendRaw([0, 0xFF, 0, 0, 4, 0, 0, 0, 1, 0, 0]),   // claims 16 MB, and so swallows all that follows
            4 => () => request.Line.IsMute = true,
            5 => () => request.Answer([0x08]),
            6 => () => request.Refuse([0x0A, 0x7F]),
            < 10 => () => request.Refuse("SRV-500", "Unlucky"),
            < 20 => () => AnswerTwice(request),
            _ => () => request.Answer(request.Body),
        };
        act();

        static void AnswerTwice(GameRequest request)
        {
            request.Answer(request.Body);
            // Were this second answer taken, Call would find -1 where it expects its own number.
            request.Answer(Number(-1));
        }
    }

    /// <summary>Time races meanwhile, so that a stalled line is soon given up.</summary>
    void AwaitEnds(int count) => Game.Await(() =>
    {
        if (_ended.Count < count)
            Pass(0.5);
        return _ended.Count >= count;
    });

    async Task Call(int number, bool isQueued, bool handlesError)
    {
        Int32Value parameters = Number(number);
        _parameters.Add(new(parameters));
        Task<Result<Int32Value>> request = isQueued
            ? Connection.QueueRequest<Int32Value>(Route, () => parameters, new(handlesError)).Response
            : Connection.Request<Int32Value>(Route, parameters);

        // SuppressThrowing is accepted only on a plain Task, hence the cast. A cancelled request
        // then reaches the IsCanceled test below instead of throwing here.
        await ((Task)request).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);

        Int32Value? answer = request.IsCanceled ? null : (await request).Value;
        _ended.Add((number, isQueued, answer != null));
        Assert.Equal(number, answer?.Value ?? number);
    }
}
