/*
 * Tests the request handler's queue without a network, against a scripted client that lists what
 * was sent and ends requests on demand. Queue starts a request either as a task or with callbacks,
 * depending on _awaits, and both ways write what the caller learns to _heard. Tests then compare
 * _client.Sent with Heard, which shows what went out and who was told, in order. Handler is
 * created on first use, so _removesCancelled and Platform must be set before that.
 */
using Tessary.Platform.Metagame;
using Tessary.Platform.Metagame.Requests;

namespace Tessary.Platform.Tests.Metagame;

public sealed class QueueTests : PlatformTest
{
    readonly ScriptedClient _client = new();
    readonly List<string> _heard = [];
    bool _removesCancelled;
    bool _awaits = true;

    MetagameRequestHandler Handler => field ??= new(
        _client, new MetagameRequestFactory(Platform.Threading, Platform.Logger), Platform.Threading, Platform.Logger, _removesCancelled);

    string Heard => string.Join(' ', _heard);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Parameters_are_asked_for_at_their_turn_which_comes_before_the_last_caller_hears(bool awaits)
    {
        _awaits = awaits;
        Queue("a");
        Queue("b", parameters: () => Hear("b?"));
        Assert.Equal(("a", ""), (_client.Sent, Heard));

        _client.End("a");

        // The parameters of b are fetched once a has ended but before the caller of a is told,
        // hence "b?" ahead of "a".
        Assert.Equal(("a b", "b? a"), (_client.Sent, Heard));
    }

    [Theory]
    [InlineData(true, "a b:thrown c")]
    [InlineData(false, "a b:KRW-LIB-INT c")]
    public void Parameters_that_throw_fail_their_own_request_and_no_other(bool awaits, string heard)
    {
        (_awaits, Game.Tolerated) = (awaits, ["Clumsy"]);
        Queue("a");
        Queue("b", parameters: () => throw new InvalidOperationException("Clumsy"));
        Queue("c");

        _client.End("a");
        // Ending c without ever ending b works only if the failed b was skipped and c went out.
        _client.End("c");

        Assert.Equal(heard, Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_long_queue_that_is_refused_at_once_ends_in_order(bool awaits)
    {
        _awaits = awaits;
        Platform = (TessaryPlatform)Builder(logsIn: false).WithLoggerOptions(new(PlatformLogLevel.Warn)).Build();
        int[] numbers = [.. Enumerable.Range(1, 20_000)];
        Queue("first");
        // With the client offline, each of these fails the moment its turn comes. If every end
        // started the next request from within itself, the calls would nest 20,000 deep.
        Array.ForEach(numbers, number => Queue($"{number}"));

        _client.IsOnline = false;
        _client.End("first");

        Assert.Equal(["first", .. numbers.Select(number => $"{number}:offline")], _heard);
    }

    [Fact]
    public void Only_what_is_not_under_way_is_sent_when_the_connection_stands_again()
    {
        Handler.RequestOffQueue<string>("running", () => null);
        _client.IsOnline = false;
        Queue("a");
        Handler.RequestOffQueue<string>("x", () => null);
        _client.IsOnline = true;
        // Being online again sends nothing by itself: b queues up behind a, which is still unsent.
        Queue("b");
        Assert.Equal("running", _client.Sent);

        Handler.SendWaitingRequests();
        // The second call must add nothing, as a and x are under way by now and b waits for a.
        Handler.SendWaitingRequests();
        Assert.Equal("running a x", _client.Sent);

        // Unlike the calls above, this sends again what is already under way: the queue's current
        // request first, then the independent ones in their order.
        Handler.ResumeRequests();
        Assert.Equal("running a x a running x", _client.Sent);
    }

    /// <summary>
    /// The code alone does not decide: 200 is critical with the message "Said" but not with an
    /// empty one.
    /// </summary>
    [Theory]
    [InlineData("SRV-500", "", true)]
    [InlineData("400", null, true)]
    [InlineData("200", "Said", true)]
    [InlineData("Reset", null, true)]
    [InlineData("20", null, true)]
    [InlineData(null, null, true)]
    [InlineData("SRV-1399", null, false)]
    [InlineData("200", "", false)]
    public void A_handled_error_disconnects_and_a_critical_one_also_empties_the_queue(string? code, string? message, bool isCritical)
    {
        Queue("a", handlesError: true);
        Queue("b");

        _client.End("a", new MetagameError(code, message, null));

        Assert.False(_client.IsOnline);
        Assert.Equal(isCritical ? $"a:{code} b:cancelled" : $"a:{code}", Heard);
        _client.IsOnline = true;
        Handler.SendWaitingRequests();
        // After an error that is not critical, a keeps its place and is sent again with b still
        // behind it. After a critical one nothing is left to send.
        Assert.Equal(isCritical ? "a" : "a a", _client.Sent);
    }

    /// <summary>
    /// With removal, cancelling the running a lets c go at once, and b is never sent. Without it,
    /// both cancelled requests still take their turns. Callers that await hear of the cancellation,
    /// those with callbacks hear nothing.
    /// </summary>
    [Theory]
    [InlineData(true, false, "a", "a b c", "b:cancelled a:cancelled c")]
    [InlineData(true, true, "a c", "a c", "b:cancelled a:cancelled c")]
    [InlineData(false, false, "a", "a b c", "c")]
    [InlineData(false, true, "a c", "a c", "c")]
    public void Cancelled_requests_are_sent_all_the_same_unless_they_are_to_be_removed(
        bool awaits, bool removes, string sentAtOnce, string sent, string heard)
    {
        (_awaits, _removesCancelled) = (awaits, removes);
        (int a, int b, _) = (Queue("a", handlesError: true), Queue("b"), Queue("c"));

        Handler.CancelRequest(b);
        Handler.CancelRequest(a);
        Assert.Equal(sentAtOnce, _client.Sent);
        // An error for a cancelled request must have no effect: c is still sent and heard,
        // although a asked for error handling.
        _client.End("a", new MetagameError("500", "It no longer matters", null));
        if (!removes)
            _client.End("b");
        _client.End("c");

        Assert.Equal((sent, heard), (_client.Sent, Heard));
    }

    [Fact]
    public void A_request_that_is_given_up_during_an_outage_takes_no_other_along()
    {
        (_client.IsOnline, _removesCancelled) = (false, true);
        int first = Queue("a");
        Queue("b");

        // Here a was never sent, so cancelling it must remove only a and leave b to be sent later.
        Handler.CancelRequest(first);
        _client.IsOnline = true;
        Handler.SendWaitingRequests();

        Assert.Equal(("b", "a:cancelled"), (_client.Sent, Heard));
    }

    [Fact]
    public void Clearing_cancels_both_kinds_and_an_unknown_identifier_is_only_noted()
    {
        Queue("a");
        IMetagameTaskRequestReadOnly<string> independent = Handler.RequestOffQueue<string>("x", () => null);

        Handler.ClearAllRequests();
        // Both kinds share one numbering from 1, so 2 was x, which the clearing has just made
        // unknown.
        Handler.CancelRequest(2);

        Assert.Equal(("a:cancelled", "x (#2)", true), (Heard, $"{independent}", independent.GetAwaitable().IsCanceled));
        Assert.Contains(Logged, entry => entry.Level == LogLevel.Warning && entry.Text.Contains("attempted to cancel request with identifier"));
    }

    string Hear(string what)
    {
        // Returns its argument so that it can also serve as a parameter function whose call leaves
        // a trace.
        _heard.Add(what);
        return what;
    }

    int Queue(string route, bool handlesError = false, Func<object?>? parameters = null)
    {
        parameters ??= () => null;
        if (!_awaits)
            return Handler.Request<string>(route, new(handlesError), parameters, _heard.Add, error => Hear($"{route}:{error.Code}"));
        IMetagameTaskRequestReadOnly<string> request = Handler.Request<string>(route, new(handlesError), parameters);
        Listen().Drop();
        return request.Identifier;

        // Tells three ends apart: an answer or error in the result, a cancellation, and any other
        // exception.
        async Task Listen()
        {
            try
            {
                (string? answer, IMetagameError? error) = await request.GetAwaitable();
                Hear(answer ?? $"{route}:{error!.Code}");
            }
            catch (Exception error)
            {
                Hear(error is OperationCanceledException ? $"{route}:cancelled" : $"{route}:thrown");
            }
        }
    }
}
