/*
 * Runs requests through the whole platform connection and over the wire to the game server:
 * formats, turns in the queue, error handling and shutdown. A test first sets the server's
 * serializer, its routes and the Options, then calls Connect, as the connection is built and
 * greeted only once. Queue sends requests that take turns, Connection.Request sends independent
 * ones, and GameServer.Requests keeps what arrived in order of arrival.
 */
using Google.Protobuf.WellKnownTypes;
using Protos.V1;
using Tessary.Platform.Metagame;

namespace Tessary.Platform.Tests.Metagame;

public sealed class RequestTests : MetagameTest
{
    [Theory]
    [InlineData("protobuf", "\n\u0004shop")]
    [InlineData("json", """{ "name": "shop", "hash": "" }""")]
    public void Messages_errors_and_pushes_travel_in_the_form_that_the_server_chose(string serializer, string onTheWire)
    {
        GameServer.Serializer = serializer;
        GameServer.On("refuse", request => request.Refuse("SRV-409", "Taken", new() { ["by"] = "Wren" }));
        List<int> pushed = [];
        Connection.Subscribe<Int32Value>("tick", tick => pushed.Add(tick.Value));
        Connect();

        GameServer.Line.Push("tick", Number(5));
        // Nobody subscribed to this route, so the push has to pass without effect.
        GameServer.Line.Push("unheard", Number(6));
        MetagameServerError error = ErrorOf(Game.Await(Connection.Request<Empty>("refuse", new ConfigSpec { Name = "shop" })));
        Connection.ClearRouteSubscriptions("tick");
        GameServer.Line.Push("tick", Number(7));

        // The answer travels behind the last push on the same line, so had the 7 still been
        // delivered, it would be in the list by now.
        Assert.Equal(2, Game.Await(Queue(Ping, 1)).Value!.Value);
        Assert.Equal(onTheWire, GameServer.Requests[0].Text);
        Assert.Equal(("SRV-409", "Taken", "Wren"), (error.Code, error.Message, error.Metadata!["by"]));
        Assert.Equal([5], pushed);
    }

    [Fact]
    public void Other_objects_travel_as_JSON_in_the_servers_spelling()
    {
        GameServer.On("order", request => request.Answer("""{"account_id":"b","h_t_t_p_code":201,"extra":{"level":3},"unknown":1}"""));
        Connect();

        Order answer = Game.Await(Connection.Request<Order>("order", new Order("é+", 200, null))).Value!;

        Assert.Equal("""{"account_id":"é+","h_t_t_p_code":200,"extra":null}""", GameServer.Requests[0].Text);
        // The reply's unknown field is skipped, and a whole number in an untyped map arrives as a
        // long.
        Assert.Equal(("b", 201, 3L), (answer.AccountId, answer.HTTPCode, answer.Extra!["level"]));
    }

    [Fact]
    public void Queued_requests_take_turns_while_independent_ones_overtake_them()
    {
        Connect();
        var (first, second) = (Queue(Held), Queue(Ping));

        Game.Await(Connection.Request<Int32Value>(Ping, Number(0)));
        Assert.Equal([Held, Ping], GameServer.Requests.Select(request => request.Route));
        // Shows that the Ping which reached the server was the independent one, and that the
        // queued one still waits for Held.
        Assert.False(second.IsCompleted);

        GameServer.Requests[0].Answer(Number(9));
        Game.Await(second);
        Assert.Equal(9, Game.Await(first).Value!.Value);
    }

    [Fact]
    public void A_critical_error_cancels_the_rest_of_the_queue_and_disconnects()
    {
        Connect();
        var (refused, behind) = (Queue("unknown", handlesError: true), Queue(Ping));

        // Waits for "connected" and then "disconnected"; by then the queue must have been emptied.
        Game.Await(() => Events.Count == 2);

        Assert.Equal("SRV-404", ErrorOf(Game.Await(refused)).Code);
        Assert.True(behind.IsCanceled);
        // A count of one means that the request behind the refused one was never sent.
        Assert.Equal(("disconnected", 1), (Events[1], GameServer.Requests.Count));
    }

    [Fact]
    public void A_games_own_handler_replaces_the_policy_and_moves_the_queue_on_by_cancelling()
    {
        List<string> heard = [];
        Options.RemoveCanceledQueuedRequests = true;
        Options.CustomQueueServerErrorHandler = new Handler((request, error) =>
        {
            heard.Add($"{request.Identifier} {request.Route} {error.Code}");
            // The handler has to do this itself: with removal switched on, cancelling takes the
            // refused request off the queue and lets the Ping below go.
            Connection.CancelQueuedRequest(request.Identifier);
        });
        Connect();
        _ = Queue("unknown", handlesError: true);

        Assert.True(Game.Await(Queue(Ping)).IsSuccessful);
        Assert.Equal(["1 unknown SRV-404"], heard);
    }

    [Theory]
    [InlineData("protobuf", false)]
    [InlineData("protobuf", true)]
    [InlineData("json", false)]
    [InlineData("json", true)]
    public void An_answer_or_an_error_that_cannot_be_read_still_ends_its_request(string serializer, bool isError)
    {
        (GameServer.Serializer, Game.Tolerated) = (serializer, [""]);
        // These two bytes are no valid message in either serializer, whether they come as an
        // answer or as an error.
        GameServer.On("babble", isError ? request => request.Refuse([0x7B, 0xFF]) : request => request.Answer([0x7B, 0xFF]));
        Connect();

        Assert.Equal("KRW-LIB-INT", ErrorOf(Game.Await(Queue("babble"))).Code);
        Assert.Single(Logged, entry => entry.Level == LogLevel.Error);
        // The unreadable reply must cost neither the connection nor the queue.
        Assert.True(Game.Await(Queue(Ping)).IsSuccessful);
    }

    [Fact]
    public void Disposing_closes_the_line_and_fails_all_requests_also_later_ones()
    {
        Connect();
        // Covers a queued request under way, one waiting behind it and an independent one; a
        // fourth is queued below, after disposal.
        Task<Result<Int32Value>>[] requests = [Queue(Held), Queue(Ping), Connection.Request<Int32Value>(Held, Number(0))];

        Platform.Dispose();

        Assert.All([.. requests, Queue(Ping)], request => Assert.Equal("karrow exited", ErrorOf(Game.Await(request)).Message));
        Game.Await(() => !GameServer.Line.IsOpen);
        // Closing on purpose raises no disconnected event.
        Assert.Equal(["connected"], Events);
    }

    /// <summary>
    /// HTTPCode has a run of capitals, each of which becomes a word of its own on the wire:
    /// h_t_t_p_code.
    /// </summary>
    sealed record Order(string AccountId, int HTTPCode, Dictionary<string, object?>? Extra);

    sealed class Handler(Action<QueuedRequestMetadata, MetagameServerError> handle) : IMetagameConnectionQueueServerErrorHandler
    {
        public void HandleQueuedRequestFailure(QueuedRequestMetadata requestMetadata, MetagameServerError error) => handle(requestMetadata, error);
    }
}
