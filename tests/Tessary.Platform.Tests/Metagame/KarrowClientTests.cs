/*
 * Drives the Karrow client directly against the in-process game server, and checks its packet
 * reader and main-thread dispatcher on their own. Most tests get a client from Connected, let the
 * server answer, push or break the line, and wait with Game.Await until the outcome shows.
 * Answers, error texts and state changes all go into _heard, so one comparison covers both what
 * was heard and in which order. Timeouts and heartbeats depend on the manual clock, which moves
 * only through Pass.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using Google.Protobuf.WellKnownTypes;
using Karrow;
using Karrow.Transport;

namespace Tessary.Platform.Tests.Metagame;

public sealed class KarrowClientTests : MetagameTest
{
    readonly List<string> _heard = [];

    [Fact]
    public void Texts_travel_as_they_are_and_a_last_notification_outruns_the_disconnect()
    {
        KarrowClient client = Connected();
        GameServer.On("shout", request => request.Answer(request.Text.ToUpperInvariant()));

        Assert.Equal("HO", Game.Answer<string>(heard => client.Request("shout", "ho", heard, errorAction: null)));
        Assert.Equal("", Game.Answer<string>(heard => client.Request("shout", heard, errorAction: null)));
        client.Notify("bye", new { Hour = 12 }, KarrowConstants.KcWithoutTimeout);
        client.Disconnect();

        Game.Await(() => !GameServer.Line.IsOpen);
        // Requests are numbered from 1, while a notification carries 0. The closed line is awaited
        // first, as only then is it certain that the notification got out before it.
        Assert.Equal([(1u, "ho"), (2u, ""), (0u, """{"Hour":12}""")], GameServer.Requests.Select(request => (request.Id, request.Text)));
    }

    [Fact]
    public void A_request_times_out_alone_and_its_late_answer_is_dropped()
    {
        KarrowClient client = Connected();
        client.Request(Held, "slow", timeout: 5, _heard.Add, Note);
        client.Request(Held, "hasty", timeout: 2, _heard.Add, Note);
        // Both must have reached the server before the clock moves, since the answers below pick
        // them by index.
        Game.Await(() => GameServer.Requests.Count == 2);

        // Two seconds use up the whole limit of the hasty request and leave the slow one three.
        Pass(2);
        // Sent before the valid answer, so that once "in time" is heard, this one has already been
        // passed over.
        GameServer.Requests[1].Answer("too late");
        GameServer.Requests[0].Answer("in time");

        Game.Await(() => _heard.Count == 2);
        Assert.Equal(["Timeout: Internal Karrow error", "in time"], _heard);
    }

    [Theory]
    [InlineData("kick", "Kicked Inited,Disconnected Inited")]
    [InlineData("cut", "Disconnected Inited")]
    [InlineData("rubbish", "Error Inited,Disconnected Inited")]
    [InlineData("second welcome", "Error Inited,Disconnected Inited")]
    public void The_open_requests_end_first_and_the_state_is_ready_for_the_event(string end, string events)
    {
        KarrowClient client = Connected();
        // Notes the client's own state next to the one announced: it must already read Inited
        // while the handler runs.
        client.NetWorkStateChangedEvent += (state, _) => _heard.Add($"{state} {client.State}");
        client.Request(Held, _heard.Add, Note);

        GameLine line = GameServer.Line;
        Action act = end switch { "kick" => line.Kick, "cut" => line.Cut, "rubbish" => () => line.SendRaw([255, 1, 2, 3]), _ => line.Welcome };
        act();

        // The disconnect is the last event in all four cases, so nothing expected is still to come
        // after it.
        Game.Await(() => _heard.Contains("Disconnected Inited"));
        Assert.Equal($"Reset: Internal Karrow error,{events}", string.Join(',', _heard));
    }

    [Fact]
    public void What_cannot_be_sent_fails_inside_the_call_and_is_not_told_again()
    {
        KarrowClient client = Connected();

        client.Request("", _heard.Add, Note);
        client.Request(Held, new string('x', Packet.MaxLength), _heard.Add, Note);
        // A System.Type cannot be serialized to JSON. This failure surfaces as an exception and
        // adds nothing to _heard, which is why four bad requests leave three entries.
        Assert.Throws<NotSupportedException>(() => client.Request<string>(Held, typeof(int), _heard.Add, Note, timeout: -1));
        client.Disconnect();
        client.Request(Held, _heard.Add, Note);
        client.Dispose();

        // Compared after Disconnect and Dispose, so a failure reported a second time by either
        // would show as a fourth entry.
        Assert.Equal(Enumerable.Repeat("KRW-LIB-INT: Failed to send request", 3), _heard);
        Assert.Equal("invalid client", Assert.Throws<NullReferenceException>(() => client.State).Message);
    }

    /// <summary>
    /// The second row holds a raw control character, yet it gets past the check of the handshake
    /// and fails only on the empty host.
    /// </summary>
    [Theory]
    [InlineData(GameServer.Host, "{", "Cannot connect: invalid handshake options json data")]
    [InlineData("", "{\"bell\":\"\a\"}", "Error when Connect was called")]
    public void A_connect_that_makes_no_sense_throws(string host, string handshake, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => new KarrowClient().Connect(host, GameServer.Port, handshake)).Message);

    [Fact]
    public void A_handshake_escapes_seven_characters_and_the_transport_takes_the_others_raw()
    {
        var client = new KarrowClient();
        client.Connect(GameServer.Host, GameServer.Port, new Dictionary<string, string?> { ["a\"\\"] = "\b\f\n\r\t\u0001é/", ["b"] = null });

        Game.Await(() => client.State == KarrowClientState.Connected);
        Assert.Equal("{\"a\\\"\\\\\":\"\\b\\f\\n\\r\\t\u0001é/\",\"b\":null}", GameServer.Line.Hello?.Handshake);
    }

    [Fact]
    public void Handlers_of_a_route_run_in_order_and_one_that_throws_breaks_nothing()
    {
        Game.Tolerated = ["Clumsy"];
        KarrowClient client = Connected();
        client.OnRoute("bad", _ => throw new InvalidOperationException("Clumsy"));
        client.OnRoute("news", _heard.Add);
        client.OnRoute<int[]>("news", numbers => _heard.Add($"{numbers.Sum()}"));

        // The failing route is pushed first, so hearing the news proves that the line outlived the
        // exception.
        GameServer.Line.Push("bad", "");
        GameServer.Line.Push("news", "[1,2]");

        Game.Await(() => _heard.Count == 2);
        Assert.Equal(["[1,2]", "3"], _heard);
    }

    [Fact]
    public void The_quality_is_the_time_of_a_heartbeat()
    {
        KarrowClient client = Connected();

        Pass(15);
        // This quarter of a second is what the quality reports, as 250 milliseconds; until a
        // heartbeat has been measured it is -1.
        Pass(0.25);

        Game.Await(() => client.Quality != -1);
        Assert.Equal(250, client.Quality);
    }

    [Fact]
    public void A_client_that_is_forgotten_closes_its_line()
    {
        ConnectAndForget();

        Game.Await(() =>
        {
            // Collecting does not wait for finalizers, so each round collects again and then
            // leaves some time for the line to close.
            GC.Collect();
            Thread.Sleep(100);
            return !GameServer.Line.IsOpen;
        });

        // Inlined, the call could leave a reference to the client in the test's own frame and keep
        // it alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        void ConnectAndForget() => Connected();
    }

    [Fact]
    public void The_main_dispatcher_keeps_the_order_and_leaves_newcomers_for_the_next_frame()
    {
        Game.Tolerated = ["Exception ocurred on dispatcher list: "];
        MainQueueDispatcher dispatcher = MainQueueDispatcher.Create(dontDestroyOnLoad: true);
        dispatcher.Dispatch(() => throw new InvalidOperationException());
        // The inner action is added while the frame is running, so it has to wait for the second
        // RunFrame.
        dispatcher.Dispatch(() => dispatcher.Dispatch(() => _heard.Add("later")));
        dispatcher.Dispatch(() => _heard.Add("now"));

        Game.RunFrame();
        Assert.Equal(["now"], _heard);
        Game.RunFrame();

        Assert.Equal(["now", "later"], _heard);
        Assert.Same(dispatcher, MainQueueDispatcher.Create(dontDestroyOnLoad: true));
        Assert.Equal("Karrow.MainQueueDispatcher", dispatcher.Object.Name);
    }

    /// <summary>
    /// The first two rows stand on either side of the limit: a length of 0x01000000 is accepted and
    /// waits for more data, one more is refused at once.
    /// </summary>
    [Theory]
    [InlineData("01000000 04 00000001 0000 AB", OperationStatus.NeedMoreData)]
    [InlineData("01000001", OperationStatus.InvalidData)]
    [InlineData("FFFFFFFF", OperationStatus.InvalidData)]
    [InlineData("00000006", OperationStatus.InvalidData)]
    [InlineData("00000008 07 00000000 FFFF AB", OperationStatus.InvalidData)]
    [InlineData("00000007 0A 00000000 0000", OperationStatus.InvalidData)]
    public void A_packet_that_lies_allocates_nothing(string hex, OperationStatus expected)
    {
        var bytes = new ReadOnlySequence<byte>(Convert.FromHexString(hex.Replace(" ", "")));

        Assert.Equal(expected, Packet.TryRead(ref bytes, out _));
        // Reads again after the call above has done any one-time initialisation, so that only the
        // reading itself is measured.
        Assert.Equal(0, Garbage.BytesOf(() => Packet.TryRead(ref bytes, out _)));
    }

    [Fact]
    public void An_answer_may_arrive_byte_by_byte()
    {
        KarrowClient client = Connected();
        Int32Value? answer = null;
        client.Request<Int32Value>(Held, Number(0), number => answer = number, Note);

        // The leading 9 counts all that follows it: 1 + 4 + 2 bytes of header and 2 of body. The
        // 00000001 matches the client's first request, and 2A is the 42 expected below.
        foreach (byte one in Convert.FromHexString("00000009" + "04" + "00000001" + "0000" + "082A"))
        {
            GameServer.Line.SendRaw([one]);
            Thread.Sleep(1);
        }

        Game.Await(() => answer != null);
        Assert.Equal(42, answer!.Value);
    }

    void Note(KarrowError error) => _heard.Add($"{error.Code}: {error.Msg}");

    KarrowClient Connected()
    {
        // Without reconnecting, a broken line stays broken and the events of a test are only those
        // it caused.
        var client = new KarrowClient(enableReconnect: false, certificateName: null, connectionTimeout: 4, new NullKarrowQueueDispatcher());
        client.Connect(GameServer.Host, GameServer.Port);
        Game.Await(() => client.State == KarrowClientState.Connected);
        return client;
    }
}
