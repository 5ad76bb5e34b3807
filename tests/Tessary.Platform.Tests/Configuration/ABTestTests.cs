/*
 * Follows A/B tests from the remote configuration into the local list, the query parameters of the
 * next download and the analytics reports. Build makes a platform with all three services, and a
 * document reaches it through UpdateLocalConfig or a scripted download. The later tests use
 * DefaultSerializer and HashCalculator directly, without such a platform, to pin down the stored
 * format and the hash.
 */
using System.Text;
using Tessary.Platform.ABTest;

namespace Tessary.Platform.Tests.Configuration;

public sealed class ABTestTests : PlatformTest
{
    const string KnownKey = "ABTest.KnowTests";

    static ABTestTest Shop => new() { Name = "shop", Version = 3, Group = "B" };

    IABTestDebug Tests => (IABTestDebug)Platform.ABTest!;

    /// <summary>
    /// Reads the stored list, not the one in memory, as name:version=group. A negative version
    /// marks a burned test.
    /// </summary>
    string Known => string.Join(' ', Tests.LocalTestSerializer.Load().AsEnumerable());

    /// <summary>
    /// All three states are stored. A running test is both reported and sent as a parameter, one
    /// with noanalytics is only sent, and a finished one is neither.
    /// </summary>
    [Theory]
    [InlineData("running", true, "3")]
    [InlineData("noanalytics", false, "3")]
    [InlineData("finished", false, null)]
    public void A_new_test_is_stored_and_its_state_says_who_hears_of_it(string state, bool isReported, string? parameter)
    {
        Build();

        // The leading null must be skipped without losing the test after it.
        Platform.RemoteConfig!.UpdateLocalConfig(Document($$"""null, {"name":"shop","version":3,"group":"B","state":"{{state}}"}"""));

        Assert.Equal([Shop with { State = state }], Tests.GetTests());
        Assert.Equal(("shop:3=B", isReported), (Known, Game.Preferences.Has("ABTestLogEventABTestAttributionshop3B")));
        Assert.Equal(parameter, Platform.RemoteConfig.GetQueryParameters()["abt[shop]"]);
    }

    [Fact]
    public void With_new_tests_disabled_a_new_one_is_burned_and_the_server_is_asked_again_at_once()
    {
        // The second answer never comes, which keeps the download that follows the burning open
        // while the test looks at it.
        Server.Script(new WebAnswer(200, Document("""{"name":"map","version":5,"group":"A"}""")), WebAnswer.Never);
        // Saved before Build, so that shop counts as known and keeps version 3 while map, which is
        // new, is burned from 5 to -5.
        new DefaultSerializer().Save([Shop]);
        Build();
        Tests.DisableNewTests();

        Game.Await(() => Server.Requests.Count == 2);

        Assert.Equal("shop:3=B map:-5=A", Known);
        Assert.False(Game.Preferences.Has("ABTestLogEventABTestAttributionmap5A"));
        Assert.EndsWith("production&abt%5Bshop%5D=3", Server.Requests[0].Target);
        Assert.EndsWith("production&abt%5Bshop%5D=3&abt%5Bshop%5D=3&abt%5Bmap%5D=-5", Server.Requests[1].Target);
    }

    [Fact]
    public void A_test_can_be_burned_before_it_is_met_and_the_server_can_revive_it()
    {
        Build();

        Tests.DisableSpecificTest("shop");
        // Burning twice must not add a second entry. As the test has not been met, its version is
        // unknown and -1 stands in for it.
        Tests.DisableSpecificTest("shop");
        Assert.Equal("shop:-1=(undef)", Known);

        Platform.RemoteConfig!.UpdateLocalConfig(Document("""{"name":"shop","version":3,"group":"B"}"""));
        Assert.Equal("shop:3=B", Known);
    }

    [Fact]
    public void Experiments_are_posted_to_their_manager_and_reported_with_their_tracking()
    {
        // Of the three, a and b are experiments and own is not, so only a and b are posted, under
        // the tracking value as their id. The pair k=t goes into the report of a alone; b has no
        // version and is not reported.
        Server.Script(new WebAnswer(200, """
            {"KohRTTracking": {"trackingKey":"k","trackingValue":"t"}, "KVRABTests": {"tests": [
                {"name":"a","version":1,"isKohrtExperiment":true}, {"name":"own","version":1}, {"name":"b","isKohrtExperiment":true}]}}
            """));
        var reports = new Reports();
        Build(new(CustomLogger: reports));

        Game.Await(() => Server.Requests.Count == 2);

        WebRequest post = Server.Requests[1];
        Assert.Equal("POST experiments.test/api/v1/experiments/trackings", post.ToString());
        Assert.Equal("""{"tracking_id":"t","experiment_slugs":["a","b"]}""", post.Text);
        Assert.Equal(["ABTestAttribution name=a version=1 group=(undef) k=t", "ABTestAttribution name=own version=1 group=(undef)"], reports);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void The_runtimes_decoder_reads_back_what_is_stored(int count)
    {
        // Covers a filled entry, an entry with nothing set, and a name of 200 letters that takes
        // 400 bytes in UTF-8, more than a single length byte can tell.
        ABTestTest[] tests = [Shop with { State = "", IsKohrtExperiment = true }, new(), new() { Name = new('é', 200), Version = -7 }];
        var serializer = new DefaultSerializer { RemoteTestSerializer = new DebugSerializer() };

        serializer.Save(tests[..count]);

        Assert.Equal(tests[..count], serializer.Load());
        // One Save must reach the second serializer as well.
        Assert.Equal(tests[..count], serializer.RemoteTestSerializer.Load());
        // Holds for a count of 0 too: an empty list is written, not left out.
        Assert.True(Game.Preferences.Has(KnownKey));
    }

    [Fact]
    public void A_list_that_is_torn_or_of_another_shape_is_dropped()
    {
        var serializer = new DefaultSerializer();
        serializer.Save([Shop, Shop]);
        byte[] whole = Convert.FromBase64String(Game.Preferences.Text(KnownKey));
        // Every proper beginning of the data, from one byte up to all but the last, and then whole
        // data with a changed type, assembly or field name. The replacements are as long as the
        // originals, so lengths inside the data stay right and only the name is wrong.
        IEnumerable<byte[]> damaged =
        [
            .. Enumerable.Range(1, whole.Length - 1).Select(length => whole[..length]),
            Changed("ABTestTest", "ABTestPest"), Changed("Platform.API", "Platform.APE"), Changed("group", "troop"),
        ];

        Assert.All(damaged.Select(Convert.ToBase64String).Append("not Base64!"), text =>
        {
            Game.Preferences.Set(KnownKey, text);
            Assert.Empty(serializer.Load());
            // Loading also removes the damaged entry, so it is not met again.
            Assert.False(Game.Preferences.Has(KnownKey));
        });

        // Latin-1 maps each byte to one character and back, so bytes outside the replaced name
        // survive unchanged.
        byte[] Changed(string from, string to) => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(whole).Replace(from, to));
    }

    [Fact]
    public void The_hash_is_fixed_and_ignores_the_order()
    {
        ABTestTest other = new() { Name = "map" };

        // Pinned numbers: a change to the calculation shows here, even for an empty list.
        Assert.Equal((371857150, 159502714), (HashCalculator.CalculateTestsHash([]), HashCalculator.CalculateTestsHash([Shop])));
        Assert.Equal(HashCalculator.CalculateTestsHash([Shop, other]), HashCalculator.CalculateTestsHash([other, Shop]));
    }

    static string Document(string tests) => $$"""{"KVRABTests": {"tests": [{{tests}}]} }""";

    /// <summary>
    /// Analytics is needed here, because without it the platform offers neither a remote
    /// configuration nor tests.
    /// </summary>
    void Build(ABTestOptions? options = null) =>
        Platform = (TessaryPlatform)Builder(logsIn: false).WithAnalytics("app").WithRemoteConfig().WithABTest(options).Build();

    sealed class Reports : List<string>, IABTestAnalyticsLogger
    {
        public void LogEvent(string eventId, IReadOnlyDictionary<string, object?> parameters) =>
            Add(eventId + string.Concat(parameters.Select(parameter => $" {parameter.Key}={parameter.Value}")));
    }
}
