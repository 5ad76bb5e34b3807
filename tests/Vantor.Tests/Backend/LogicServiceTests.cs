/*
 * Checks how calls to the backend are packed, sent, timed out and unpacked, without a network.
 * LogicService and Ping get the nested Server as their connection, which notes the one request and
 * returns a task that the test completes through Answer. The headless game supplies the frames and
 * the clock, and RunUntilDone runs it until a call has finished. A test may set the answer before
 * or after the call, since the task keeps it.
 */
using CorvaneCore.Backend;
using CorvaneCore.Backend.Services.Ping;
using CorvaneCore.Random;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Tessary.Platform;
using Tessary.Platform.Metagame;
using Vantor.Backend.Services.Dotnet.Logic;
using Vantor.Backend.Services.Dotnet.Logic.Api;
using Vantor.Backend.Services.Dotnet.Logic.Serialization;

namespace Vantor.Tests.Backend;

public sealed class LogicServiceTests : IDisposable
{
    /// <summary>
    /// The smallest fight that can be sent: no fighters, no ticks, and a seed of 7 that is easy to
    /// find again in the payload.
    /// </summary>
    static readonly SimulationSteps Replay = new(new(10, [], [], false, new CorvaneRandomSpec(7)), []);

    readonly HeadlessGame _game = Game.Headless();
    readonly Server<LogicResponse> _server = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_fight_travels_as_json_inside_one_message()
    {
        Task<(object? Result, ServiceError? Error)> call = new LogicService(_server).EncounterResolve(Replay, default);
        _server.Answer.SetResult(new(new LogicResponse { Payload = """{"valid":true}""" }));

        Assert.Equal("""{"valid":true}""", _game.RunUntilDone(call).Result?.ToString());
        Assert.Equal("dotnet.logic.invoke", _server.Route);
        // Compares the part before the payload: 2 bytes, the 17 letters of the route (0x11 is
        // their number), then 3 more, which makes 22. In protobuf, 0x0A, 0x10 and 0x1A open fields
        // 1, 2 and 3.
        Assert.Equal([0x0A, 0x11, .. "Encounter/Resolve"u8, 0x10, 0x02, 0x1A], _server.Message.ToByteArray()[..22]);
        // The blanks keep the text's own quote apart from the literal's delimiter, and Trim takes
        // them off again.
        Assert.Contains(""" "randomSpec":{"type":"CorvaneRandomSpec","value":{"seed":7}} """.Trim(), ((LogicRequest)_server.Message!).Payload);
    }

    [Fact]
    public void Without_a_connection_a_fight_is_dropped_at_once()
    {
        Task<(object?, ServiceError?)> call = new LogicService(null).EncounterResolve(Replay, default);

        // Completed before any frame has run, with neither a result nor an error, so callers have
        // to cope with both being null.
        Assert.True(call.IsCompletedSuccessfully);
        Assert.Equal((null, null), _game.RunUntilDone(call));
    }

    /// <summary>
    /// NaN cannot be written as JSON by default. The task fails although there is no connection, so
    /// the payload is written before the missing connection ends the call.
    /// </summary>
    [Fact]
    public void A_payload_that_cannot_be_written_fails_the_task_and_not_the_caller() =>
        Assert.True(new LogicService(null).Invoke<object>("Route", LogicRequest.Types.Method.Post, float.NaN, default).IsFaulted);

    [Fact]
    public void An_unanswered_request_is_withdrawn_after_five_seconds_of_play()
    {
        Task<(object? Result, ServiceError? Error)> call = new LogicService(_server).EncounterResolve(Replay, default);
        // Six paused seconds are more than the limit, yet must not count towards it.
        using (Time.Pause())
            _game.Run(6);
        _game.Run(4.9f);
        Assert.False(call.IsCompleted);

        // 4.9 seconds of play have passed, and up to 0.2 more carry the call over the limit of 5.
        Assert.Equal("Timeout: Route dotnet.logic.invoke failed to respond within 5.000 seconds", _game.RunUntilDone(call, 0.2f).Error?.ToString());
        Assert.True(_server.IsWithdrawn);
    }

    [Fact]
    public void A_cancelled_call_is_queued_and_withdrawn()
    {
        // The token is cancelled before the call. The request is still queued, which gives it the
        // identifier that the withdrawal needs.
        Task<(object? Result, ServiceError? Error)> call = new LogicService(_server).EncounterResolve(Replay, new(canceled: true));

        Assert.Equal(ServiceErrorType.Other, _game.RunUntilDone(call).Error?.Type);
        Assert.True(_server.IsWithdrawn);
    }

    [Fact]
    public void A_refusal_comes_back_as_an_error_of_the_server()
    {
        var refusal = new MetagameServerError(new MetagameError("E1", "cheating", metadata: null));
        _server.Answer.SetResult(new(refusal));

        Assert.Same(refusal, _game.RunUntilDone(new LogicService(_server).EncounterResolve(Replay, default)).Error?.ServerError);
        // A refusal is an answer, so nothing is left in the queue to withdraw.
        Assert.False(_server.IsWithdrawn);
    }

    [Fact]
    public void A_fight_that_the_server_sends_back_is_read_as_a_fight()
    {
        // The answer is written with the serializer that also writes requests, so a fight has one
        // format in both directions.
        _server.Answer.SetResult(new(new LogicResponse { Payload = PayloadSerializer.Serialize(Replay) }));

        SimulationSteps? returned = _game.RunUntilDone(new LogicService(_server).EncounterResolveTest(Replay, default)).Result;

        Assert.Equal(new CorvaneRandomSpec(7), returned?.InitialArguments.RandomSpec);
    }

    [Fact]
    public void A_ping_travels_on_its_own_route_and_brings_the_servers_number()
    {
        var server = new Server<Int32Value>();
        server.Answer.SetResult(new(new Int32Value { Value = 8 }));

        // The answer, 8, differs from the 7 that is sent, so an echo of the request could not
        // pass.
        Int32Value? answer = _game.RunUntilDone(new Ping(server).SendPingAsync(7, default)).Response;

        Assert.Equal(("metagame.ping.ping", 7, 8), (server.Route, ((Int32Value)server.Message!).Value, answer?.Value));
    }

    /// <summary>Takes one request, and answers it when the test says so.</summary>
    sealed class Server<TResponse> : IMetagameConnection
    {
        event Action? IMetagameConnection.OnConnected { add { } remove { } }
        event Action? IMetagameConnection.OnReconnected { add { } remove { } }
        event Action? IMetagameConnection.OnKicked { add { } remove { } }
        event Action<MetagameConnectionError?>? IMetagameConnection.OnDisconnected { add { } remove { } }
        event Action<MetagameConnectionError>? IMetagameConnection.OnFailedToConnect { add { } remove { } }

        public TaskCompletionSource<Result<TResponse>> Answer { get; } = new();
        public IMetagameConnectionQueueServerErrorHandler? QueueServerErrorHandler { get; set; }
        public string? Route { get; private set; }
        public IMessage? Message { get; private set; }
        public bool IsWithdrawn { get; private set; }
        public bool IsConnected => true;

        public Task<Result> Connect() => Task.FromResult(Result.Success);

        /// <summary>
        /// Calls the parameters at once, so the message is noted before the answer arrives. The
        /// cast goes through object because the compiler cannot tell that T is TResponse; with
        /// another T it throws.
        /// </summary>
        public (QueuedRequestMetadata, Task<Result<T>>) QueueRequest<T>(string route, Func<object?> parameters, QueuedRequestOptions options)
        {
            (Route, Message) = (route, (IMessage?)parameters());
            return (new(42, route, options), (Task<Result<T>>)(object)Answer.Task);
        }

        /// <summary>
        /// Only 42, the identifier handed out by QueueRequest, counts as a withdrawal.
        /// </summary>
        public void CancelQueuedRequest(int identifier) => IsWithdrawn = identifier == 42;

        public void Dispose() { }

        /// <summary>
        /// These calls throw, so a service that leaves the queue and takes another way fails its
        /// test.
        /// </summary>
        Task<Result<T>> IMetagameConnection.Request<T>(string route, object? parameters) => throw new NotSupportedException();
        void IMetagameConnection.Subscribe<T>(string route, Action<T> callback) => throw new NotSupportedException();
        void IMetagameConnection.ClearRouteSubscriptions(string route) => throw new NotSupportedException();
        void IMetagameConnection.ClearAllSubscriptions() => throw new NotSupportedException();
        void IMetagameConnection.Disconnect(bool isForceful) => throw new NotSupportedException();
    }
}
