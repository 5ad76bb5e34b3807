/*
 * These tests cover how the wallet, the store and the billing platform come up, and what still
 * works when one of them does not. A test first prepares its fault, with Shop.Break for a web
 * route or Billing.Broken for the billing platform, and only then calls Build, because building
 * with a login already sets the start going. It waits through Game.Await or Game.Answer and then
 * judges by the log, by Happened and by what Buy returns. Later attempts at a start go straight to
 * the internal Initialize methods, so that one platform can be started twice.
 */
using Tessary.Platform.Account;
using Tessary.Platform.Purchases;
using Tessary.Platform.Store;
using Tessary.Platform.Wallet;

namespace Tessary.Platform.Tests.Economy;

public sealed class StartTests : EconomyTest
{
    const string InitRoute = "GET wallet.test/v1/wallet/init";
    const string WalletFailed = "NotInitialized: failed initializing wallet from backend service. ";
    /// <summary>
    /// The theory rows append the cause to this text, so it has to end with the colon and the
    /// blank.
    /// </summary>
    const string CheckConnection = WalletFailed + "Please, check your internet connection, required for initializing the Wallet: ";

    /// <summary>
    /// The last three rows each spoil one spot of the good catalogue: a renamed price, an
    /// unreadable date and a null among the products. They depend on the exact text of
    /// ShopServer.Catalogue, since Replace returns its input unchanged when it finds nothing, and
    /// the row would then serve a good catalogue.
    /// </summary>
    public static TheoryData<int, string> UselessCatalogues => new()
    {
        { 503, "" },
        { 200, "" },
        { 200, "null" },
        { 200, "{}" },
        { 200, """{"storeContent": {}}""" },
        { 200, ShopServer.Catalogue.Replace("\"price\"", "\"cost\"") },
        { 200, ShopServer.Catalogue.Replace("2030-01-08", "soon") },
        { 200, ShopServer.Catalogue.Replace("\"products\": [", "\"products\": [null,") },
    };

    [Fact]
    public void The_store_starts_after_the_login_and_the_billing_platform_after_the_store()
    {
        Game.Tolerated = ["You're trying to access a Store feature", "Ignoring request to initialize Store"];
        // The catalogue's answer hangs on this task, which holds the store between "not
        // initialized" and "initialized" until SetResult is called.
        var catalogue = new TaskCompletionSource();
        Shop.Break(CatalogueRoute, new(200, ShopServer.Catalogue) { After = catalogue.Task });
        Build(WithEvents().WithStore(new() { StoreInitialized = (store, error) => Note($"started {store == Store} {error}") }));

        Assert.Null(Store.GetStoreContent());
        Assert.True(HasLogged(LogLevel.Error, "You're trying to access a Store feature but the Store is not initialized yet."));
        // Once the request is out, the store counts as initializing, and the purchase below is
        // refused with a different log text than the access above.
        Game.Await(() => Happened.Contains("GET /v1/store-content"));
        Assert.Equal("NotInitialized", Buy("potion"));
        Assert.True(HasLogged(LogLevel.Error, "You're trying to access a Store feature but the Store is initializing"));
        StartStore(new());
        Assert.True(HasLogged(LogLevel.Error, "Ignoring request to initialize Store because it was already requested before"));

        // Clears the record, so that the list below begins with what the catalogue's answer sets
        // off.
        Forget();
        catalogue.SetResult();
        Game.Await(() => Platform.Purchases!.IsInitialized);
        // The whole order is checked: the new content comes first, then the call that starts
        // billing, then the game's callback, and only after that the products and the player's id.
        // The blank after "started True" is followed by nothing because the error is null.
        Assert.Equal(
            [
                "StoreContentUpdated", "purchases:FlowStart_InitializationStarted",
                "Init app [sku.pearls,sku.quiet,sku.club] [sku.pearls,sku.club] [store] False", "started True ",
                "UpdateProducts", "purchases:FlowEnd_InitializationSucceeded", $"SetCustomPlayerId {AccountId}",
            ],
            Happened);
        Assert.Empty(Store.GetPendingOrders()!);
    }

    [Fact]
    public void Broken_analytics_stop_neither_the_start_nor_a_purchase()
    {
        Game.Tolerated = ["The logger is broken."];
        // Only events of purchases and of the catalog throw, so the failure strikes in the middle
        // of the start and of both purchases.
        Events.Sent += sent =>
        {
            if (sent.Id.StartsWith("purchases:") || sent.Id.StartsWith("catalog."))
                throw new IOException("The logger is broken.");
        };

        Open();

        Assert.Equal(["bought sword", "bought quiet"], [Buy("sword"), Buy("quiet")]);
    }

    [Fact]
    public void A_broken_billing_platform_stops_no_purchase_for_currencies()
    {
        // Has to precede Build, which starts the store and through it the billing platform.
        Billing.Broken = "Init";
        Build(WithEvents().WithStore(new()));
        Game.Await(() => Store.IsInitialized);

        Assert.Equal("bought potion", Buy("potion"));
    }

    [Fact]
    public void Without_a_wallet_and_adapters_all_is_free_and_only_logged()
    {
        Build(WithEvents().WithStore(new()));
        Game.Await(() => Store.IsInitialized);

        // No currency was ever granted, yet a price of 1600 coins is met, because NullCharger and
        // NullContentGiver merely log what they are asked to do.
        Assert.Equal("bought castle", Buy("castle"));

        Assert.True(HasLogged(LogLevel.Info, "NullCharger: spending currency coins (amount: 1600)"));
        Assert.True(HasLogged(LogLevel.Info, "NullContentGiver: Giving item castle"));
    }

    [Fact]
    public void With_a_wallet_and_no_adapters_prices_count_and_nothing_is_converted()
    {
        Open(new());

        Assert.Equal(["PurchaseDeclined", "bought potion"], [Buy("sword"), Buy("potion")]);
        // Gems still stand at 10, so the declined sword triggered no conversion. Only the potion's
        // price has left the coins.
        Assert.Equal("coins=70 gems=10 shells=8 pearls=0", Purse);
    }

    /// <summary>
    /// With the discovery enumeration disabled, the rows are evaluated when the test runs instead
    /// of being listed as separate cases beforehand.
    /// </summary>
    [Theory]
    [MemberData(nameof(UselessCatalogues), DisableDiscoveryEnumeration = true)]
    public void A_useless_catalogue_fails_the_start_and_the_next_may_succeed(int status, string body)
    {
        Game.Tolerated = ["Failed to initialize the Store service because the Store content could not be fetched: Error: [ResponseError]"];
        Shop.Break(CatalogueRoute, new(status, body));

        (IStore? store, Error? error) = Game.Answer<(IStore?, Error?)>(answer =>
            Build(WithEvents().WithStore(new() { StoreInitialized = (store, error) => answer((store, error)) })));

        Assert.Null(store);
        // An empty body is reported as a null response, while any other body is passed on as it
        // came.
        Assert.Equal(("ResponseError", status, body == "" ? null : body), (error!.Code, error.Metadata!["statusCode"], error.Metadata["response"]));
        Shop.Mend();
        // A failed start leaves the store free to be initialized again, unlike a start that is
        // pending, where a second request is ignored.
        StartStore(new());
        Game.Await(() => Store.IsInitialized);
    }

    /// <summary>
    /// Only 404 has a message of its own; the other rows blame the connection and append a cause.
    /// The config is JSON inside a JSON string and is parsed in a second step. Text there that is
    /// null, is no JSON or holds a rate without fields fails that step, whereas an empty object
    /// passes it and is refused as DataProcessingError.
    /// </summary>
    [Theory]
    [InlineData(404, "nothing", WalletFailed + "Please configure your game in the wallet service (backend) "
        + "because a wallet config could not be found for your game: ProtocolError")]
    [InlineData(500, "", CheckConnection + "ProtocolError")]
    [InlineData(200, "<html>", CheckConnection + "DataProcessingError")]
    [InlineData(200, """{"walletConfigJson": "{}"}""", CheckConnection + "DataProcessingError")]
    [InlineData(200, """{"walletConfigJson": "null"}""", CheckConnection + "failed to deserialize wallet config JSON")]
    [InlineData(200, """{"walletConfigJson": "<xml>"}""", CheckConnection + "failed to deserialize wallet config JSON")]
    [InlineData(200, """{"walletConfigJson": "{\"conversionRates\": [{}]}"}""", CheckConnection + "failed to deserialize wallet config JSON")]
    public void A_wallet_that_failed_to_start_pays_nothing_until_it_starts_after_all(int status, string body, string expected)
    {
        Game.Tolerated = ["Failed to initialize the Wallet service because the Wallet content could not be fetched: " + expected];
        Shop.Break(InitRoute, new(status, body));

        (IWallet? wallet, WalletError? error) = Game.Answer<(IWallet?, WalletError?)>(answer =>
            Build(WithEvents().WithWallet(new((wallet, error) => answer((wallet, error)))).WithStore(new())));
        // The store starts even though the wallet did not. A purchase then fails outright instead
        // of becoming free, as it would be with no wallet configured.
        Game.Await(() => Store.IsInitialized);

        Assert.Equal((null, expected), (wallet, error!.ToString()));
        Assert.StartsWith("PurchaseFailed", Buy("potion"));
        Shop.Mend();
        ((IWalletInternal)Wallet).Initialize(new(null), Events, Platform.Identification, Platform.NetworkClient);
        AwaitOpening();
        Assert.Equal("bought potion", Buy("potion"));
    }

    [Fact]
    public void The_builders_time_limit_ends_a_start_that_gets_no_answer()
    {
        Game.Tolerated = ["Failed to initialize the Store service"];
        // Since no answer ever comes, nothing but the time limit can end this request.
        Shop.Break(CatalogueRoute, WebAnswer.Never);

        Build(WithEvents(logsIn: false).WithNetworkingOptions(new(1, 0, 1)).WithStore(new()));   // a login might miss that limit too

        Error? error = Game.Answer<Error?>(answer => StartStore(new() { StoreInitialized = (_, error) => answer(error) }));

        // Without an HTTP answer there is no real status to report, and the error carries -2 in
        // its place.
        Assert.Equal(-2, error!.Metadata!["statusCode"]);
    }

    [Fact]
    public void A_failed_login_is_told_to_both_and_starts_neither()
    {
        Game.Tolerated = [""];   // the account manager has its own say
        Server.On("POST accounts.test", new WebAnswer(403, "{}"));
        List<string> heard = [];
        IPlatformAccountError? cause = null;

        Build(WithEvents()
            .WithAuthenticationResultHandler((_, result) => cause = result.Error)
            .WithWallet(new((wallet, error) => heard.Add($"{wallet == Wallet} {error}")))
            .WithStore(new() { StoreInitialized = (store, error) => heard.Add($"{store == Store} {error}") }));
        // Wallet and store each report the failed login on their own, so the test waits for both
        // before comparing.
        Game.Await(() => heard.Count == 2);

        // The wallet wraps the message in its own NotInitialized error, while the store passes on
        // the code and message of the account error.
        Assert.Equal([$"True NotInitialized: {cause!.Message}", $"True Error: [{cause.Code}] {cause.Message}"], heard);
        Assert.DoesNotContain(Server.Requests, request => request.Host is "store.test" or "wallet.test");
    }

    [Fact]
    public void Without_analytics_nothing_is_built_and_the_builder_says_why()
    {
        // Uses the bare Builder instead of WithEvents, which leaves out the analytics that the
        // wallet and the store depend on.
        Build(Builder(logsIn: false).WithWallet(new(null)).WithStore(ShopperOptions).WithPurchases(new([])));

        Assert.Equal((null, null, null), (Platform.Wallet, Platform.Store, Platform.Purchases));
        // The warnings are compared in order. Those about ignored purchase options and the
        // overridden converter appear even though neither service gets built.
        Assert.Equal(
            [
                "WalletOptions was set but not all dependencies are initialized.",
                "PurchasesOptions will be ignored because StoreOptions are set.",
                "Wallet has been enabled, but your game provided a currency converter through StoreOptions."
                + "The currency converter provided through store options will be used instead of the currency converter from Wallet.",
                "StoreOptions was set but not all dependencies are initialized.",
            ],
            Logged.Where(entry => entry.Level == LogLevel.Warning).Select(entry => entry.Text));
    }

    /// <summary>
    /// Hands the store the dependencies of the built platform. Platform.Purchases must exist, so
    /// this works only after a build that had both analytics and store options.
    /// </summary>
    void StartStore(StoreOptions options) => ((IStoreInternal)Store).Initialize(
        options, (IPurchasesInternal)Platform.Purchases!, Events, Platform.Identification, Platform.NetworkClient);
}
