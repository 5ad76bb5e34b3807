/*
 * Checks two replacements for a real metagame client: the mock that a builder makes, which answers
 * from routes set by the test, and the throttle, which wraps another client and delays its
 * answers. Time is the game's own, so the tests move it frame by frame and compare the elapsed
 * seconds with what the latency should give.
 */
using Google.Protobuf.WellKnownTypes;
using Tessary.Platform.Metagame;

namespace Tessary.Platform.Tests.Metagame;

public sealed class StandInClientTests : PlatformTest
{
    readonly MockMetagameClientBuilder _mock = new();

    [Fact]
    public void A_mock_answers_its_routes_at_once_and_leaves_the_rest_to_its_fallback()
    {
        // The route is added after the client is built and is still found, so the client must see
        // later changes to its builder.
        IMetagameClient client = _mock.Build();
        _mock.MockRoute("double", number => new Int32Value { Value = 2 * (int)number! });

        Assert.Equal(8, Game.RunUntilDone(client.Request<Int32Value>("double", 4), atMost: 0).Response!.Value);
        Assert.Equal("404: Route mock not found", $"{Game.RunUntilDone(client.Request<Int32Value>("triple", 4), atMost: 0).Error}");
        Assert.Throws<InvalidCastException>(() => client.Request<StringValue>("double", 4).Drop());
    }

    [Fact]
    public void A_mock_pushes_to_its_latest_subscriber_and_pretends_to_connect()
    {
        List<string> heard = [];
        var status = new MetagameClientStatusEventHandler();
        status.OnConnectedEvent += client => heard.Add(client.GetType().Name);
        IMetagameClient client = _mock.Build();
        client.Disconnect();
        client.StatusHandler = status;
        // The second subscription to a route takes the place of the first, so "replaced" must not
        // be heard.
        client.Subscribe<StringValue>("news", _ => heard.Add("replaced"));
        client.Subscribe<StringValue>("news", news => heard.Add(news.Value));

        client.Connect();
        _mock.Subscriptions["news"](new StringValue { Value = "rain" });

        Assert.Equal([nameof(DefaultFallbackMetagameClient), "rain"], heard);
        Assert.True(client.IsConnected());
    }

    /// <summary>
    /// Both requests start together and their answers come 0.02 seconds apart: 0.5 and 0.52. A
    /// negative latency still leaves that gap before the first answer, hence 0.02 and 0.04.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5, 0.52)]
    [InlineData(-1f, 0.02, 0.04)]
    public void A_throttle_spaces_its_answers_on_the_worlds_time_whatever_the_date_does(float latency, double first, double second)
    {
        var throttle = new MetagameClientThrottle(_mock.Build(), latency, variance: 0);
        Game.Step = 0.001f;

        Task earlier = throttle.Request<Empty>("a", null);
        // The date goes back between the requests, and a second passes in a pause. Neither may
        // change the order or count towards the delay.
        Game.Now -= TimeSpan.FromHours(5);
        Task later = throttle.Request<Empty>("b", null);
        using (Time.Pause())
            Game.Run(seconds: 1);

        Game.RunUntilDone(earlier);
        Assert.Equal(first, Time.Elapsed, tolerance: 0.002);
        Game.RunUntilDone(later);
        Assert.Equal(second, Time.Elapsed, tolerance: 0.002);
    }

    [Fact]
    public void A_throttled_request_with_callbacks_starts_in_the_next_frame()
    {
        var client = new ScriptedClient();
        IMetagameError? heard = null;

        new MetagameClientThrottle(client, latency: 1, variance: 1).Request<string>("a", null, _ => Assert.Fail(), error => heard = error);
        Assert.Equal("", client.Sent);
        // Nothing is sent before this frame, and End can only answer a request that the scripted
        // client has noted.
        Game.RunFrame();
        client.End("a", new MetagameError());

        Game.RunUntil(() => heard != null);
        Assert.InRange(Time.Elapsed, 1, 2.1);
    }
}
