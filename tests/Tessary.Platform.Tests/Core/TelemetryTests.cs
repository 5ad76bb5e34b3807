/*
 * Checks how measurements become OpenTelemetry metrics, and when those are uploaded. Some tests
 * read an instrument directly through Take, which also empties it, so a second reading shows just
 * what came in between. The others call Sample first, which replaces the platform with one that
 * uploads to the fake server, and then provoke an upload by taking away the focus or by a short
 * interval. Metrics follows the current platform, so instruments must be created after Sample.
 */
using System.Text.Json.Nodes;
using Tessary.Platform.Networking;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Telemetry.OpenTelemetry;
using Tags = System.Collections.Generic.Dictionary<string, string>;

namespace Tessary.Platform.Tests.Core;

public sealed class TelemetryTests : PlatformTest
{
    const int AnHour = 3_600_000;

    IPlatformMetrics Metrics => Platform.Telemetry.Metrics;

    [Fact]
    public void A_counter_sums_and_a_gauge_keeps_the_last_for_each_set_of_tags()
    {
        // Names are lowercased and unfit letters become underscores, one for one: the space and
        // the exclamation mark give "chests_opened_", and the unit adds "_pcs". The blank unit of
        // the gauge adds nothing.
        ICounter counter = Metrics.CreateCounter("Chests Opened!", null, "pcs");
        IGauge gauge = Metrics.CreateGauge("depth", null, " ");
        counter.Add(2, new Tags { ["Kind"] = "Gold/Big one" });
        counter.Add(3, new Tags { ["Kind"] = "Gold/Big one" });
        counter.Add(1);
        gauge.Set(7);
        gauge.Set(4);

        Metric counted = Take(counter);
        Metric gauged = Take(gauge);

        Assert.Equal(("chests_opened__pcs", "depth"), (counted.Name, gauged.Name));
        // A measurement's own tags come after the global ones, so the last attribute is "kind" for
        // the sum 2 + 3, and the global "platform" for the untagged 1.
        Assert.Equal(
            [(5, "kind", "gold/big_one"), (1, "platform", Platform.DeviceInfo.System.Platform.ToString().ToLowerInvariant())],
            ((Sum)counted.MetricType).DataPoints.Select(point => (point.AsDouble, point.Attributes[^1].Key, point.Attributes[^1].Value.StringValue)));
        Assert.Equal(4, Assert.Single(((Gauge)gauged.MetricType).DataPoints).AsDouble);
        // The reading above took the points away, so an unchanged counter has none left.
        Assert.Empty(((Sum)Take(counter).MetricType).DataPoints);
    }

    /// <summary>
    /// The limit counts key and value together: "short" makes 5 + 195 = 200 and stays as a fourth
    /// attribute, "longer" makes 201 and leaves the three global ones.
    /// </summary>
    [Theory]
    [InlineData("short", 4)]
    [InlineData("longer", 3)]
    public void A_tag_of_more_than_200_letters_is_dropped_and_a_global_one_cannot_be_repeated(string key, int attributes)
    {
        ICounter counter = Metrics.CreateCounter("c", null, null);

        counter.Add(1, new Tags { [key] = new('x', 195) });
        // The refused measurement must leave no point behind, or the Single below fails.
        Assert.Throws<ArgumentException>(() => counter.Add(1, new Tags { ["game_id"] = "other" }));

        Assert.Equal(attributes, Assert.Single(((Sum)Take(counter).MetricType).DataPoints).Attributes.Count);
    }

    [Fact]
    public void An_instrument_can_be_made_in_the_background_and_keeps_the_games_time()
    {
        IPlatformMetrics metrics = Metrics;

        ICounter counter = Game.Await(Task.Run(() => metrics.CreateCounter("late", null, null)));
        counter.Add(1);

        // The timestamp comes from the game's clock, not the machine's, and is turned from
        // milliseconds into nanoseconds.
        Assert.Equal(Game.Now.ToUnixTimeMilliseconds() * 1_000_000, Assert.Single(((Sum)Take(counter).MetricType).DataPoints).TimeUnixNano);
    }

    [Fact]
    public void No_measurement_is_lost_while_another_thread_uploads()
    {
        ICounter counter = Metrics.CreateCounter("c", null, null);
        var measuring = new Thread(() =>
        {
            for (int i = 0; i < 50_000; i++)
                counter.Add(1, new Tags { ["n"] = $"{i % 50}" });
        });
        int sum = 0;

        measuring.Start();
        for (bool isLast = false; !isLast;)
        {
            // Asked before taking, so that one more Take follows the thread's end. Asked
            // afterwards, it would miss what was added between the last Take and the end.
            isLast = !measuring.IsAlive;
            sum += ((Sum)Take(counter).MetricType).DataPoints.Sum(point => point.AsDouble);
        }

        Assert.Equal(50_000, sum);
    }

    [Fact]
    public void Leaving_the_application_uploads_what_has_changed_without_waiting_for_an_answer()
    {
        Server.On("POST metrics.test/v1/metrics", WebAnswer.Never);
        // With an hour between flushes, the upload below can come from the loss of focus alone.
        Sample(AnHour);
        // The bounds are given out of order and must be sorted. Each is the inclusive top of its
        // bucket: 5 | 7, 10 | 100 | 1000 gives the counts 1, 2, 1, 1.
        IHistogram histogram = Metrics.CreateHistogram("Request Duration", "how long", "ms", explicitBounds: [10, 5, 100]);
        foreach (double value in new[] { 5, 7, 10, 100, 1000 })
            histogram.Observe(value);

        Game.HasFocus = false;
        Game.Await(() => Server.Requests.Count == 1);

        JsonNode upload = Assert.Single(Server.Requests[0].Json["resourceMetrics"]!.AsArray())!;
        JsonNode metric = upload["scopeMetrics"]![0]!["metrics"]!.AsArray()[^1]!;
        metric["histogram"]!["dataPoints"]![0]!["attributes"]!.AsArray().RemoveAt(2);   // the system differs
        Assert.Equal("application/json", Server.Requests[0].Headers["Content-Type"]);
        AssertJson(
            """{"attributes":[{"key":"service.name","value":{"stringValue":"p1:production"}}],"droppedAttributesCount":0}""", upload["resource"]);
        AssertJson("""
            {"description":"how long","name":"request_duration_ms","unit":"ms","histogram":{"aggregationTemporality":1,"dataPoints":[{
                "attributes":[{"key":"game_id","value":{"stringValue":"p1"}},{"key":"sdk_environment","value":{"stringValue":"production"}},
                    {"key":"shard","value":{"stringValue":"a"}}],
                "startTimeUnixNano":1893499200000000000,"timeUnixNano":1893499200000000000,
                "sum":1122,"count":5,"min":5,"max":1000,"flags":0,"explicitBounds":[5,10,100],"bucketCounts":[1,2,1,1]}]}}
            """, metric);

        // The first upload still has no answer, but its values were taken when it was sent, so
        // leaving again finds nothing to send.
        Game.HasFocus = true;
        Game.HasFocus = false;
        Assert.True(HasLogged(LogLevel.Info, "[Telemetry] No metrics to flush"));

        static void AssertJson(string expected, JsonNode? actual) => Assert.True(JsonNode.DeepEquals(JsonNode.Parse(expected), actual), $"{actual}");
    }

    [Fact]
    public void Requests_are_measured_and_uploaded_at_intervals_but_the_uploads_themselves_are_not()
    {
        // There is no route for store.test, hence the 404 that is expected among the measured
        // tags.
        Server.On("POST metrics.test", new WebAnswer());
        Sample(interval: 20);

        Platform.NetworkClient.SendRequest<object>(HTTPMethod.Get, "https://store.test/");
        Game.Await(() => Server.Requests.Any(request => request.Text.Contains("service_host")));
        // Counts from the upload that carried the request. If uploads were measured too, each
        // would give the next flush something to send, and three empty ones would not come.
        int idle = Logged.Count;
        Game.Await(() => Logged.Skip(idle).Count(line => line.Text.StartsWith("[Telemetry] No metrics to flush")) >= 3);

        string measured = Assert.Single(Server.Requests, request => request.Text.Contains("service_host")).Text;
        string[] parts = ["networking.request_duration_ms", "\"store.test\"", "\"404\"", "\"get\"", "\"false\""];
        Assert.All(parts, part => Assert.Contains(part, measured));
    }

    [Fact]
    public void An_install_that_was_not_sampled_uploads_nothing()
    {
        Builder(logsIn: false).WithTelemetry(new()).Build();

        Game.HasFocus = false;

        // Even the line about having nothing to flush must be missing, so this install doesn't get
        // as far as trying.
        Assert.DoesNotContain(Logged, line => line.Text.Contains("[Telemetry]"));
    }

    static Metric Take(object instrument) => ((IInstrumentBase)instrument).GetOpenTelemetryMetric();

    /// <summary>
    /// A rate of 1 makes sure that the install is sampled. The extra tag shows up as "shard" among
    /// the attributes of the uploaded histogram.
    /// </summary>
    void Sample(int interval) => Platform = (TessaryPlatform)Builder(logsIn: false)
        .WithTelemetry(new() { SamplingRate = 1, FlushInterval = interval, AdditionalGlobalTags = { ["shard"] = "a" } }).Build();
}
