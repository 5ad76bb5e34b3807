/*
 * Follows the download of the remote configuration: the request, the events it raises, the
 * document stored in the preferences and the members read from it. Build creates a platform and
 * appends each event to _events, so tests can compare their order as text. AwaitOutcome then runs
 * the game until something other than a start is noted. The tests also cover downloads that are
 * forced, repeated after a pause or answered badly.
 */
using System.Collections.Specialized;
using System.Text;
using System.Web;
using Tessary.Platform.Desktop;
using Tessary.Platform.RemoteConfig;

namespace Tessary.Platform.Tests.Configuration;

public sealed class RemoteConfigTests : PlatformTest
{
    /// <summary>
    /// The stored document has its own key for each environment; this one fits the default of
    /// Build.
    /// </summary>
    const string Key = "RemoteConfig.CacheData.Production", Old = """{"shop":{"price":1}}""", New = """{"shop":{"price":2}}""";

    readonly List<string> _events = [];

    IRemoteConfig Config => Platform.RemoteConfig!;

    /// <summary>
    /// The environment selects the path, the login and the name in the query. Internal is called
    /// staging there, but its document is stored under the enum name.
    /// </summary>
    [Theory]
    [InlineData(PlatformEnvironment.Alpha, "/config", "ofoxgf:ProductionSecret", "alpha")]
    [InlineData(PlatformEnvironment.Internal, "/staging/config", "ofoxgf:stagings", "staging")]
    public void The_first_download_tells_who_asks_with_the_password_of_the_environment(
        PlatformEnvironment environment, string path, string login, string name)
    {
        Server.Script(new WebAnswer(200, New));
        // A build number of 0 is sent as 1, as build_n below shows.
        Layer.Application = Layer.Application with { BuildNumber = "0" };
        Build(environment);
        NameValueCollection custom = new() { ["x"] = "1" };
        // Adding the same collection again changes nothing and null is ignored, but another
        // collection with the same key adds its value, hence x=1&x=2.
        foreach (NameValueCollection? added in new[] { custom, custom, null, new() { ["x"] = "2" } })
            Config.AddCustomParameters(added);

        Game.Await(() => _events.Contains("finished"));

        WebRequest sent = Server.Requests.Single();
        Assert.Equal((path, $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes(login))}"), (sent.Path, sent.Headers["Authorization"]));
        Assert.DoesNotContain(sent.Headers.Keys, header => header.StartsWith("Tessary"));
        Assert.Equal(Platform.DeviceInfo.Model, HttpUtility.ParseQueryString(sent.Target.Split('?')[1])["device_type"]);
        Assert.EndsWith(
            $"&activation_date=2030-01-01&fiu={Platform.Identification.DeviceId}&fresh_install=True&platform=android&lib_v=1.20.0&game_v=1.2.3"
            + $"&bundle_id=com.example.test&build_n=1&player_id={Platform.Identification.Player.AccountId}&project_id=p1"
            + $"&project_environment={name}&x=1&x=2",
            sent.Target);
        Assert.Equal(New, Game.Preferences.Text($"RemoteConfig.CacheData.{environment}"));
    }

    /// <summary>
    /// A 200 with the text already stored counts as unchanged, just like a 304. A failure keeps the
    /// old document and passes the body of the answer to the event.
    /// </summary>
    [Theory]
    [InlineData(200, New, New, "changed finished")]
    [InlineData(200, Old, Old, "unchanged finished")]
    [InlineData(304, "", Old, "unchanged finished")]
    [InlineData(200, "", "", "changed finished")]
    [InlineData(503, "later", Old, "failed:later")]
    public void Only_another_document_replaces_the_stored_one(int status, string body, string stored, string events)
    {
        Server.Script(new WebAnswer(status, body));
        Game.Preferences.Set(Key, Old);
        List<LocalLogLine> lines = [];
        Layer.Log.Written += lines.Add;
        Build();

        AwaitOutcome();

        Assert.Equal(($"started {events}", stored), (string.Join(' ', _events), Game.Preferences.Text(Key)));
        // A second line is logged only when another document has taken the place of the old one.
        Assert.Equal(stored == Old ? 1 : 2, lines.Count(line => line.Source == "remote configuration"));
    }

    [Fact]
    public void A_member_is_read_once_for_each_document_and_a_default_stands_in_for_it()
    {
        Game.Tolerated = ["[RemoteConfig] Could not deserialize server response. Error="];
        Build();
        var fallback = new Shop();
        // With neither a document nor a default, each call makes a new object.
        Assert.NotSame(Config.Get<Shop>("shop"), Config.Get<Shop>("shop"));

        // Member names are case-sensitive, so "Shop" does not answer for "shop".
        Config.UpdateLocalConfig("""{"Shop":{"price":1},"wrong":[]}""");
        Assert.Same(fallback, Config.Get("shop", fallback));
        // The default given before is remembered for this member and returned even when none is
        // passed, until a new document arrives.
        Assert.Same(fallback, Config.Get<Shop>("shop"));
        Assert.Same(fallback, Config.Get("wrong", fallback));

        Config.UpdateLocalConfig(New);
        Assert.Equal(2, Config.Get("shop", fallback).Price);
        // Only "wrong" is a fault, because its value has the wrong shape; a missing member is not.
        Assert.Single(Logged, entry => entry.IsFault);
    }

    [Fact]
    public void Forcing_an_update_drops_the_download_that_is_under_way()
    {
        // Holds back the first answer, so that the update is forced while that download is under
        // way.
        var release = new TaskCompletionSource();
        Server.Script(new(200, New) { After = release.Task }, new(200, Old));
        Game.Preferences.Set(Key, Old);
        Build();
        Game.Await(() => Server.Requests.Count == 1);

        Config.ForceUpdate();
        Config.ForceUpdate();
        // Forcing drops the stored document at once, so the price is the 0 of a new object and not
        // the 1 of the old document.
        Assert.Equal(0, Config.Get<Shop>("shop").Price);
        release.SetResult();
        AwaitOutcome();

        // The second call to ForceUpdate started nothing more. The late first answer raises no
        // event, and the second counts as changed although its text equals the document that was
        // dropped.
        Assert.Equal(["started", "started", "changed", "finished"], _events);
        Assert.Equal(1, Config.Get<Shop>("shop").Price);
    }

    /// <summary>
    /// Exactly 660 seconds are not enough, 661 are. After Dispose the return has no effect.
    /// </summary>
    [Theory]
    [InlineData(660, false, 1)]
    [InlineData(661, false, 2)]
    [InlineData(661, true, 1)]
    public void A_return_after_more_than_eleven_minutes_downloads_again_until_the_platform_is_disposed(int seconds, bool isDisposed, int downloads)
    {
        Build();
        AwaitOutcome();
        if (isDisposed)
            Platform.Dispose();

        Game.HasFocus = false;
        Game.Frame(seconds);
        Game.HasFocus = true;

        // No frame runs between the return and this count, so the new download has to start within
        // the return itself.
        Assert.Equal(downloads, _events.Count(name => name == "started"));
        Assert.False(Layer.Http.HasBeenOnline);
    }

    [Theory]
    [MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]
    public void A_bad_answer_ends_the_download_once_and_leaves_the_defaults_to_those_who_ask(string name)
    {
        BadAnswer bad = BadAnswer.Named(name);
        bad.ServeOn(Server);
        Game.Tolerated = ["[RemoteConfig] Could not deserialize server response."];
        Game.Preferences.Set(Key, Old);
        Build();

        // A download has no time limit.
        Game.Await(() => bad == BadAnswer.Never ? Server.Requests.Count == 1 : _events.Count > 1);
        // Gives a second outcome time to appear, which the comparison below would then reveal.
        Game.Run(1);

        // A body that arrived replaces the stored document even if it is unreadable, so the price
        // is the default 0. After a transport error the old document still answers with 1.
        string outcome = bad == BadAnswer.Never ? "" : bad.Error is null ? "changed finished" : "failed";
        // Skips "started" and cuts off the text that follows "failed:".
        Assert.Equal(outcome, string.Join(' ', _events.Skip(1)).Split(':')[0]);
        Assert.Equal(bad.Error is null ? 0 : 1, Config.Get<Shop>("shop").Price);
        Assert.Empty(Platform.ABTest!.GetTests());
    }

    [Fact]
    public void Without_analytics_there_is_neither_a_remote_configuration_nor_tests()
    {
        Platform = (TessaryPlatform)Builder(logsIn: false).WithRemoteConfig().WithABTest().Build();

        Assert.True(Platform is { RemoteConfig: null, ABTest: null });
    }

    void Build(PlatformEnvironment environment = PlatformEnvironment.Production)
    {
        Platform = (TessaryPlatform)new TessaryPlatformBuilder(new TessaryPlatformOptions(shouldSkipAuthentication: true, ProjectId, environment))
            .WithAnalytics("app").WithRemoteConfig().WithABTest().Build();
        // The handlers are attached after the platform is built and still see the first start, so
        // that download must not begin during Build.
        Config.DownloadStarted += () => _events.Add("started");
        Config.ConfigChanged += () => _events.Add("changed");
        Config.ConfigUnchanged += () => _events.Add("unchanged");
        Config.DownloadFinished += () => _events.Add("finished");
        Config.DownloadFailed += body => _events.Add($"failed:{body}");
    }

    /// <summary>
    /// Returns at once if an outcome is already listed, so it can wait only for the first one of a
    /// test.
    /// </summary>
    void AwaitOutcome() => Game.Await(() => _events.Exists(name => name != "started"));

    /// <summary>
    /// A class and not a record, so equal prices do not make two objects equal. A price of 0
    /// reveals an object that was made without data.
    /// </summary>
    sealed class Shop
    {
        public int Price { get; set; }
    }
}
