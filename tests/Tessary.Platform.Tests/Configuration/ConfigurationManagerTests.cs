/*
 * Checks how configurations are fetched, kept for each scope and turned into objects. Build starts
 * the first fetch and reports its end through the callback, but that answer stays unread text
 * until Get asks for it, whereas FetchFromRemote deserializes at once. Much here follows from this
 * difference: which errors appear when, and what a later fetch can displace. The scripted server
 * hands out its answers in the order of the requests.
 */
using System.Collections.Specialized;
using System.Web;
using Tessary.Platform.Configuration;

namespace Tessary.Platform.Tests.Configuration;

public sealed class ConfigurationManagerTests : PlatformTest
{
    /// <summary>
    /// Compared by reference, so a test can tell that this very default came back and not an equal
    /// object.
    /// </summary>
    static readonly Shop Fallback = new(-1);

    IConfiguration Configuration => Platform.Configuration!;

    [Fact]
    public void The_first_fetch_sends_its_filters_and_is_read_when_it_is_asked_for()
    {
        Server.Script(Answer("""{"price":5}"""));

        Result first = Game.Answer<Result>(done =>
        {
            Build(done);
            // Asked before the answer can have arrived, so the default must be returned without
            // waiting.
            Assert.Same(Fallback, Configuration.Get(Fallback));
        });

        Assert.True(first.IsSuccessful);
        Assert.Equal(new(5), Configuration.Get(Fallback));
        // The answer is deserialized once, and later reads share the object.
        Assert.Same(Configuration.Get<Shop>(), Configuration.Get<Shop>());
        WebRequest sent = Server.Requests.Single();
        NameValueCollection query = HttpUtility.ParseQueryString(sent.Target.Split('?')[1]);
        Assert.StartsWith("GET configuration.test/v1/configurations?platform=android&sessionCount=1&buildNumber=45&", sent.ToString());
        Assert.EndsWith("&configurationScope=client-config&tenantId=p1:production&environment=production&project=p1", sent.Target);
        Assert.Equal((13, Platform.Identification.Player.AccountId), (query.Count, query["playerId"]));
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, -1)]
    public void Another_scope_displaces_an_answer_that_nobody_has_read(bool isRead, int price)
    {
        Server.Script(Answer("""{"price":5}"""), Answer("""{"price":6}"""));
        Game.Answer<Result>(Build);
        // Reading turns the answer into an object that is kept for its scope. Without this,
        // fetching "sale" displaces the unread text, and the default scope falls back to -1.
        if (isRead)
            Configuration.Get<Shop>();

        Result<Shop> other = Game.Answer<Result<Shop>>(done => Configuration.FetchFromRemote(done, "sale"));

        Assert.Equal(new(6), other.Value);
        // The fetched object itself is cached, so Get does not deserialize it again.
        Assert.Same(other.Value, Configuration.Get(Fallback, "sale"));
        Assert.Equal(new(price), Configuration.Get(Fallback));
    }

    [Fact]
    public void Data_of_the_wrong_shape_is_an_error_and_leaves_the_cache_alone()
    {
        Server.Script(Answer("""{"price":5}"""), Answer("[]"));
        // The first answer is still unread when the second one fails, and it must remain readable
        // afterwards.
        Game.Answer<Result>(Build);

        Result<Shop> second = Game.Answer<Result<Shop>>(done => Configuration.FetchFromRemote(done));

        Assert.Equal("Failed to deserialize JSON object of scope 'client-config'", second.Exception!.Message);
        Assert.Equal(new(5), Configuration.Get(Fallback));
    }

    [Fact]
    public void An_error_of_the_server_is_told_with_all_its_details()
    {
        // The code in the body decides, so 5 becomes NotFound. Each detail is printed in the order
        // received, and a type that is not known still gets a line.
        Server.Script(new WebAnswer(404, """
            {"code":5,"message":"m","details":[
                {"@type":"type.googleapis.com/google.rpc.RequestInfo","requestId":"r1"},
                {"@type":"type.googleapis.com/google.rpc.ResourceInfo","resourceType":"t","resourceName":"n","owner":"o","description":"d"},
                {"@type":"type.googleapis.com/google.rpc.BadRequest","fieldViolations":[{"field":"f","description":"too long"}]},
                {"@type":"other"}]}
            """));

        Assert.Equal("""
            ConfigurationApiException: m. Code=NotFound (5)
            Details:

            type.googleapis.com/google.rpc.RequestInfo:
            RequestID = r1

            type.googleapis.com/google.rpc.ResourceInfo:
            ResourceType = t
            ResourceName = n
            Owner = o
            Description = d

            type.googleapis.com/google.rpc.BadRequest:
            Field violations:
            f = too long

            other:
            No info for type other
            """, Game.Answer<Result>(Build).Exception!.ToString());
    }

    /// <summary>
    /// Code 0 means OK in gRPC and would make a failed request look like a success, so it becomes
    /// Unknown, just as a missing code does.
    /// </summary>
    [Theory]
    [InlineData("""{"error":"Bad gateway"}""")]
    [InlineData("""{"code":0,"message":"m"}""")]
    public void An_error_without_a_code_is_never_told_as_ok(string body)
    {
        Server.Script(new WebAnswer(502, body));

        Assert.Equal(StatusCode.Unknown, Assert.IsType<ConfigurationApiException>(Game.Answer<Result>(Build).Exception).Code);
    }

    [Theory]
    [MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]
    public void A_bad_answer_ends_each_fetch_once_and_leaves_the_default(string name)
    {
        BadAnswer bad = BadAnswer.Named(name);
        bad.ServeOn(Server);
        // Get logs this when the stored text cannot be read, and then returns the default.
        Game.Tolerated = ["Failed to deserialize cached configuration of scope 'client-config'. Returning default config."];

        Dictionary<string, Exception?> errors = BadAnswer.Outcomes<Exception?>(Game, new()
        {
            ["first"] = done => Platform = (TessaryPlatform)Builder(logsIn: false)
                .WithNetworkingOptions(bad.Options).WithConfiguration(new(result => done(result.Exception))).Build(),
            ["later"] = done => Configuration.FetchFromRemote<Shop>(result => done(result.Exception)),
        });

        Assert.Same(Fallback, Configuration.Get(Fallback));
        Assert.NotNull(errors["later"]);
        // Without a transport error the body did arrive but is unusable. The first fetch therefore
        // succeeds, while the later one, which deserializes at once, fails.
        if (bad.Error is null)
        {
            Assert.Null(errors["first"]);   // its body is read only when somebody asks
            return;
        }
        // A transport error gives no error document to parse, so both fetches report the same
        // substitute, with the cause as the description of its only detail.
        Assert.All(errors.Values.Select(Assert.IsType<ConfigurationApiException>), error =>
        {
            Assert.Equal(("Failed to parse Configuration error response", StatusCode.Unknown), (error.Message, error.Code));
            Assert.Equal([new ResourceInfo("configuration", "configuration", "ConfigurationManager", bad.Error)], error.Details);
        });
    }

    /// <summary>
    /// The data is JSON text inside a JSON string, so its shape shows only when it is deserialized.
    /// The scope named here differs from the one requested, which the client accepts.
    /// </summary>
    static WebAnswer Answer(string data) => WebAnswer.Json(new { configurationScope = "any", type = "json", data });

    void Build(Action<Result> initialized) => Platform = (TessaryPlatform)Builder(logsIn: false).WithConfiguration(new(initialized)).Build();

    sealed record Shop(int Price);
}
