/*
 * Checks how MetagameConfigurationClient fetches documents, stores them and hands them to hooks.
 * The constructor logs in nobody; it connects a client to the test server, registers "shop" and
 * "weather" and adds one hook that records what it is given. Offer sets the server's next answer,
 * and Exchange also sends a request and returns the hashes from the result. The stored documents
 * carry over from one exchange to the next within a test.
 */
using System.Text.Json;
using Google.Protobuf;
using Protos.V1;
using Tessary.Platform.Metagame;
using Tessary.Platform.Metagame.Configuration;
using Tessary.Platform.Metagame.Configuration.Builders;
using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Tests.Metagame;

public sealed class ConfigurationClientTests : MetagameTest
{
    const string Route = "metagame.configurationHandler.getConfigs";

    readonly List<(Shop?, Weather?)> _hooked = [];
    readonly MetagameConfigurationClient _client;

    public ConfigurationClientTests()
    {
        Platform = (TessaryPlatform)Builder(logsIn: false).Build();
        IMetagameClient client = new MetagameClientBuilder(
            Options.ToMetagameClientOptions(), Platform.DeviceInfo, Platform.Identification, Platform.Logger).Build();
        client.Connect();
        // The configuration client below sends its requests over this connection, so it has to
        // stand first.
        Game.Await(client.IsConnected);

        var hooks = new ConfigurationHooksBuilder(new HookJSONSerializer());
        _client = (MetagameConfigurationClient)new ConfigurationBuilder(
                new ConfigurationPool(Platform.Logger), client, filePersistence: null, hooks, new Hasher(), Platform.Threading, Platform.Logger)
            .AddConfigs(new ConfigInfo("shop", typeof(string)), new ConfigInfo("weather", typeof(Weather)), new ConfigInfo("shop", typeof(Shop)))
            .Build();
        // Added after Build and still called, so the built client sees hooks that arrive later.
        hooks.AddGetConfigurationHook(new Hook(new Receiver(_hooked), nameof(Receiver.Take)));
    }

    /// <summary>The names and hashes of the latest request.</summary>
    string Asked => string.Join(' ', GameServer.Requests[^1].Read<GetConfigsArgs>().Configs.Select(spec => $"{spec.Name}={spec.Hash}"));

    [Fact]
    public void Changed_documents_are_stored_and_all_are_handed_to_the_hooks()
    {
        Assert.Equal(["#shop", "#unwanted"], Exchange(("shop", """{"price":5,"note":1}"""), ("unwanted", "")));
        // Nothing was stored when this request left, so both hashes are empty. The next request
        // sends a 40-digit hash for "shop", not the "#shop" that the server gave, and "unwanted"
        // is not asked for because it is not registered.
        Assert.Equal("shop= weather=", Asked);

        Exchange(("weather", """{"Sky":"grey"}"""));
        Assert.Equal("shop=e280959d8fc2fd7a6bd4515f627d505ec7e8c811 weather=", Asked);

        // An empty text takes the stored weather away: the following request has no hash for it
        // and the hook gets null. The hook also runs after an exchange that changed nothing.
        Exchange(("weather", ""));
        Exchange();
        Assert.Equal("shop=e280959d8fc2fd7a6bd4515f627d505ec7e8c811 weather=", Asked);
        Assert.Equal([(new(5), null), (new(5), new("grey")), (new(5), null), (new(5), null)], _hooked);
    }

    [Fact]
    public void A_document_from_a_text_editor_is_read_as_leniently_as_the_platforms_other_files()
    {
        // Byte order mark, comment, quoted number and trailing comma are all accepted, and "5"
        // becomes 5.
        Exchange(("shop", "\uFEFF{ /* for the fair */ \"Price\": \"5\", }"));

        Assert.Equal(new(5), _client.GetCachedConfig<Shop>("shop"));
    }

    [Fact]
    public void A_document_that_cannot_be_read_leaves_the_old_one_in_place_and_holds_up_no_other()
    {
        Exchange(("shop", """{"Price":5}"""));

        // The exception surfaces through Game.Await, yet the weather behind the bad shop is
        // stored. The hook is not called this time, which is why three exchanges leave two
        // entries.
        Assert.ThrowsAny<JsonException>(() => Exchange(("shop", """{"Price":"dear"}"""), ("weather", """{"Sky":"grey"}""")));

        Exchange();
        Assert.Equal([(new(5), null), (new(5), new("grey"))], _hooked);
    }

    [Theory]
    [InlineData("extra", true)]
    [InlineData("player_data.json", true)]
    [InlineData("../Production-Data/player_data.json", false)]
    [InlineData("..\\player_data.json", false)]
    [InlineData("/player_data.json", false)]
    [InlineData("C:player_data.json", false)]
    [InlineData(".", false)]
    [InlineData("", false)]
    public void The_server_can_write_only_into_the_documents_own_folder(string name, bool isStored)
    {
        Exchange((name, "7"));

        // The name is appended unchanged, so one that climbs out of the folder is looked for where
        // it would have landed.
        Assert.Equal(isStored, Layer.Files.Exists($"{Path.Combine(Layer.Files.DataFolder, "Configurations")}/{name}"));
        Assert.Equal(!isStored, HasSaid("Skipped the config"));
    }

    [Fact]
    public void The_callbacks_hear_of_a_success_and_of_a_refusal_and_the_log_of_an_exception()
    {
        // No answer has been offered for the route yet, so the server refuses with SRV-404 and the
        // hook is not called.
        Assert.Equal("SRV-404", Game.Answer<IMetagameError>(failure => _client.GetConfigs("id", "token", success: null, failure)).Code);
        Assert.Empty(_hooked);

        Offer(("shop", "{}"));
        Assert.True(Game.Answer<bool>(heard => _client.RequestConfigs("id", "token", () => heard(true), _ => heard(false))));

        Game.Tolerated = ["'value'"];
        // The null id raises an exception that must reach neither callback; it is awaited as an
        // error in the log.
        _client.GetConfigs(null!, "token", () => Assert.Fail(), _ => Assert.Fail());
        Game.Await(() => Logged.Any(entry => entry.Level == LogLevel.Error));
    }

    /// <summary>
    /// Replaces the handler for the route, so the latest offer stands until the next. Without
    /// documents the response lists no updates.
    /// </summary>
    void Offer(params (string Name, string Text)[] documents) => GameServer.On<GetConfigsArgs>(Route, _ => new GetConfigsResponse
    {
        UpdatedConfigs = { documents.Select(one => new Config { Name = one.Name, Data = ByteString.CopyFromUtf8(one.Text), Hash = $"#{one.Name}" }) },
    });

    string[] Exchange(params (string Name, string Text)[] documents)
    {
        Offer(documents);
        return Game.Await(_client.RequestConfigsAndHashes("id", "token")).Hashes!;
    }

    /// <summary>
    /// Records compare by value, which lets the assertions match freshly parsed documents.
    /// </summary>
    sealed record Shop(int Price);

    sealed record Weather(string Sky);

    sealed class Receiver(List<(Shop?, Weather?)> taken)
    {
        public void Take(Shop? shop, Weather? weather) => taken.Add((shop, weather));
    }
}
