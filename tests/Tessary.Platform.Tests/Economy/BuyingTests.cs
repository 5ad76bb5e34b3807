/*
 * Follows whole purchases through store, wallet, plug-in and fake service. Happened holds events,
 * requests, plug-in calls and the shopper's notes in one list, so its order shows what was
 * charged, granted and reported first. Purse is the player's balance in the game and Shop the
 * service's own books, and comparing both reveals a charge that one side missed. Shopper plays the
 * game's part: it grants content and answers whether to convert or top up.
 */
using Tessary.Platform.Store;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Wallet;

namespace Tessary.Platform.Tests.Economy;

public sealed class BuyingTests : EconomyTest
{
    const string Untouched = "coins=100 gems=10 shells=8 pearls=0";

    /// <summary>
    /// The steps up to the payment itself. The service learns of the intention before the plug-in
    /// is asked, and the payload ties the payment to product, tenant and account.
    /// </summary>
    static readonly string[] PaymentOfPearls =
    [
        "BuyProductStarted",
        "CreateIntentionToBuySucceeded",
        """POST /v1/purchase-intentions {"purchaseIntention":{"productId":"pearl-bag","sku":"sku.pearls"}}""",
        "IAPStarted",
        "SetCustomPayload {__tessary_platform_productid=pearl-bag,"
        + $"__tessary_platform_tenantid={ProjectId}:production,__tessary_platform_accountid={AccountId}}}",
    ];

    [Fact]
    public void A_game_buys_in_twenty_lines()
    {
        IStore? store = null;
        IReadOnlyContent? delivered = null;

        ITessaryPlatform platform = Builder()
            .WithAnalytics("app")
            .WithWallet(new WalletOptions((wallet, error) => Note($"wallet: {error?.Reason ?? "ready"}")))
            .WithStore(new StoreOptions { ContentGiver = Shopper, StoreInitialized = (started, error) => store = started })
            .Build();
        // Wallet and store report on their own, in no fixed order, so both are awaited.
        Game.Await(() => store is not null && Happened.Contains("wallet: ready"));

        IReadOnlyProduct potion = store!.GetStoreContent()!.Products.First();
        store.Buy(
            new PurchaseParams(potion.Id) { AnalyticsPlacement = AnalyticsPlacement.StoreListing },
            success: content => delivered = content,
            failure: error => platform.Wallet!.GetWalletBalance(_ => { }, Fail, useCacheIfAvailable: false));
        Game.Await(() => delivered is not null);

        Assert.Equal("potion", delivered!.Items!.Single().ItemInfoId);
        platform.Wallet!.GetWalletBalance(balance => Assert.Equal(70, balance.Currencies["coins"].Amount), Fail);
    }

    [Fact]
    public void A_platform_with_every_service_on_buys_in_all_three_ways()
    {
        Server.On("GET clans.test", new WebAnswer(200, """{"success": true}"""));
        Server.On("GET configuration.test", WebAnswer.Json(new { configurationScope = "client-config", type = "json", data = "{}" }));
        Build(Builder().WithAnalytics("app").WithAdjust("token").WithNotificationCenter(new([new("main", "Main", "All")])).WithTelemetry(new())
            .WithMetagameConnection("game.invalid", 1, "test").WithLeaderboards().WithClans(new())
            .WithPlayerConsent().WithConfiguration(new()).WithRemoteConfig().WithABTest()
            .WithWallet(new(null)).WithStore(ShopperOptions).WithPurchases(new([])));
        AwaitOpening();
        // Lists the services that are null by name. A service added to the platform but not
        // switched on above therefore fails here.
        Assert.Empty(typeof(TessaryPlatform).GetProperties().Where(service => service.GetValue(Platform) is null).Select(service => service.Name));

        Assert.Equal(["bought potion", "bought sword", "bought pearls=5"], [Buy("potion"), Buy("sword"), Buy("pearl-bag")]);

        // The potion leaves 70 coins. The sword costs 350, so the missing 280 are converted for 3
        // gems, and 70 + 280 - 350 = 0 coins and 10 - 3 = 7 gems remain.
        Assert.Equal("coins=0 gems=7 shells=8 pearls=5", Purse);
        Assert.Equal((0, 7, 5), (Shop["coins"], Shop["gems"], Shop["pearls"]));
    }

    [Fact]
    public void Currencies_are_charged_and_the_content_granted_before_the_service_hears()
    {
        Open();

        Buy("potion");

        // The charge and the grant come before the request, so the player doesn't wait for the
        // service. Its answer merely settles the reports and the caller's callback.
        Assert.Equal(
            [
                "BuyProductAttempted", "SpendCurrency", "granted potion", """POST /v1/products/buy {"productId":"potion"}""",
                "BuyProductSucceeded", "PurchaseInfo", "bought potion",
            ],
            Happened);
        Assert.Equal(("coins=70 gems=10 shells=8 pearls=0", 70), (Purse, Shop["coins"]));
        Assert.Contains("OptimisticPurchaseCharging", Event("SpendCurrency").ToString());
        Assert.Equal(AccountId, Server.Requests.Last(request => request.Host == "store.test").Headers["Tessary-Platform-Player-Id"]);
        // Real money played no part, so the reference price is 0.
        Assert.Equal(("coins", 30, 0), Cost());
    }

    [Fact]
    public void What_is_missing_is_converted_first_if_the_player_agrees()
    {
        Open();

        Buy("sword", AnalyticsPlacement.Other(null));

        // The sword costs 350 and the player has 100, so 250 coins are asked for. The service
        // gives exactly the missing amount, which is why no coins remain. The conversion must be
        // done before the spending starts.
        Assert.Equal(
            [
                "BuyProductAttempted", "asked to convert 3(gems) -> 250(coins)",
                """POST /v1/wallet/convert {"sourceCurrencyType":"gems","destinationCurrencyType":"coins","destinationCurrencyAmount":250,"""
                + "\"reason\":\"AdapterCurrencyConversion\"}",
                "ConvertCurrency", "SpendCurrency", "granted sword", """POST /v1/products/buy {"productId":"sword"}""",
                "BuyProductSucceeded", "PurchaseInfo", "bought sword",
            ],
            Happened);
        Assert.Equal("coins=0 gems=7 shells=8 pearls=0", Purse);
        Assert.True(Events.Messages.OfType<Catalog.Modules.Store.BuyProductSucceeded>().Single().ConvertedCurrencies);
    }

    [Fact]
    public void Real_money_is_announced_paid_granted_and_claimed()
    {
        Open();

        Buy("pearl-bag", AnalyticsPlacement.PiggyBank);

        // The content is granted before the order is claimed and the transaction finished, so a
        // stop in between leaves an order that can still be claimed.
        Assert.Equal(
            [
                "BuyProductAttempted", .. PaymentOfPearls, "BuyProduct app sku.pearls PiggyBank", "IAPSucceeded", "granted pearls=5",
                "ClaimProductOrderStarted", "FinishTransaction sku.pearls",
                "BuyProductSucceeded", "PurchaseInfo", "bought pearls=5", "ClaimProductOrderSucceeded",
            ],
            Happened.Where(line => !line.StartsWith("PUT")));   // it races with the finishing
        Assert.Contains("""PUT /v1/orders/iap/claim {"transactionId":"T1","productId":"pearl-bag"}""", Happened);
        Assert.Equal(("gems", 499, 4.99f), Cost());
        Assert.Equal(5, Shop["pearls"]);
        Assert.Empty(ClaimPending());
    }

    [Fact]
    public void A_currency_that_nothing_converts_into_is_topped_up_for_real_money()
    {
        Open();
        Shopper.TopUp = "pearl-bag";

        Assert.Equal("bought necklace", Buy("necklace"));

        // Two opening lines and the five steps of the payment make seven. What follows them is the
        // ordinary purchase of the necklace.
        Assert.Equal(["BuyProductAttempted", "asked to top up pearls=2", .. PaymentOfPearls], Happened[..7]);
        // The bag brings 5 pearls and the necklace takes 2, so 3 remain.
        Assert.Equal(("coins=100 gems=10 shells=8 pearls=3", 3), (Purse, Shop["pearls"]));
        Catalog.Modules.Store.BuyProductSucceeded report = Events.Messages.OfType<Catalog.Modules.Store.BuyProductSucceeded>().Single();
        // The report belongs to the necklace and names the bag as the product that paid for it.
        // Buying pearls doesn't count as a conversion.
        Assert.Equal(("pearl-bag", false), (report.SuplimentaryIapProductId, report.ConvertedCurrencies));
    }

    /// <summary>
    /// The last word of a case is what the caller hears. An unknown product fails before the
    /// attempt is even reported. The necklace fails because the shopper has no top-up to offer. The
    /// castle lacks 1500 coins, worth 15 gems, and with 10 gems in the purse the remaining 5 must
    /// be topped up.
    /// </summary>
    [Theory]
    [InlineData("dragon", true, "ProductNotFound")]
    [InlineData("club", true, "BuyProductAttempted", "BuyProductFailed", "SubscriptionsNotSupported")]
    [InlineData("necklace", true, "BuyProductAttempted", "asked to top up pearls=2", "PurchaseDeclined")]
    [InlineData("sword", false, "BuyProductAttempted", "asked to convert 3(gems) -> 250(coins)", "CurrencyConversionDeclined")]
    [InlineData("castle", true, "BuyProductAttempted", "asked to convert 15(gems) -> 1500(coins)", "asked to top up gems=5", "PurchaseDeclined")]
    public void A_purchase_that_is_not_made_costs_nothing(string productId, bool acceptsConversions, params string[] expected)
    {
        Open();
        Game.Tolerated = ["Currency conversion"];
        Shopper.AcceptsConversions = acceptsConversions;

        Buy(productId);

        Assert.Equal(expected, Happened);
        // Nothing may be charged ahead of an answer, or a refusal would have to be paid back.
        Assert.Equal(Untouched, Purse);
    }

    [Fact]
    public void A_limited_product_is_sold_out_until_the_next_catalogue_says_otherwise()
    {
        Open();

        Assert.Equal(["bought crown", "ProductSupplyLimitReached"], [Buy("crown"), Buy("crown")]);

        // The store counts the purchase against the catalogue it has loaded. A newly loaded one
        // starts the count afresh.
        Game.Answer<IReadOnlyStoreContent>(answer => Store.RequestStoreContent(answer, Fail));
        Assert.Equal("bought crown", Buy("crown"));
    }

    [Theory]
    [InlineData("USER_CANCELED;changed his mind", "PurchaseFailed: changed his mind")]
    [InlineData("PURCHASE_PENDING;", "PurchaseFailed: PurchasePending: ")]
    public void One_payment_runs_at_a_time_and_its_failure_frees_the_way(string message, string expected)
    {
        Task<string> first = OpenAndBeginToPay();
        // Subscribed while the first payment is already running, so its "true" isn't heard. The
        // list starts with the "false" of its failure, followed by the pair of the second payment.
        List<bool> pending = [];
        ((Tessary.Platform.Store.Client.Internal.Store)Store).StoreProvider.PurchaseIapProvider.OnIapPendingInSessionChanged += pending.Add;

        Assert.Equal("ConcurrentIapPurchaseNotAllowed", Buy("quiet"));

        // A text after the ";" is told as it is. Without one, the error's type takes its place, as
        // in the second case.
        Billing.Say(listener => listener.onPurchaseError(message));
        Assert.Equal((expected, Untouched), (Game.Await(first), Purse));
        // From here on the plug-in pays by itself again, which the second purchase needs to end.
        Billing.Pays = true;
        Assert.Equal("bought quiet", Buy("quiet"));
        Assert.Equal([false, true, false], pending);
    }

    [Fact]
    public void A_paid_product_is_claimed_though_it_has_left_the_catalogue()
    {
        Task<string> purchase = OpenAndBeginToPay();
        // The product disappears after the plug-in was asked and before it reports the payment, so
        // the claim can't rely on finding it in the catalogue.
        Shop.Break(CatalogueRoute, new(200, ShopServer.Catalogue.Replace("pearl-bag", "pearl-chest")));
        Game.Answer<IReadOnlyStoreContent>(answer => Store.RequestStoreContent(answer, Fail));

        Billing.Pay("sku.pearls");

        Assert.Equal(("bought pearls=5", 5), (Game.Await(purchase), Shop["pearls"]));
        // The report needs details from the catalogue, so it is dropped with a warning, while the
        // player still gets the pearls.
        Assert.True(HasLogged(LogLevel.Warning, "The analytics event for PurchaseInfo"));
    }

    [Fact]
    public void A_payment_that_arrives_as_pending_is_claimed_for_its_product_and_once()
    {
        Task<string> purchase = OpenAndBeginToPay();
        Platform.Purchases!.Buy(new("sku.quiet", "elsewhere"), () => { }, _ => { });   // now the plug-in's next word on pearls is a surprise

        Billing.Pay("sku.pearls");
        // The cancellation comes after the payment for the pearls and must not turn their purchase
        // into a failure.
        Billing.Say(listener => listener.onPurchaseError("USER_CANCELED;"));

        Assert.Equal("bought pearls=5", Game.Await(purchase));
        // Waits until the cancellation has been delivered too. Otherwise the check for failures
        // might run before it.
        Game.Await(() => Billing.IsSilent);
        Assert.Contains("""PUT /v1/orders/iap/claim {"transactionId":"T1","productId":"pearl-bag"}""", Happened);
        // The payment has lost its waiting purchase, so the product is found again through the
        // sku.
        Assert.Contains("sku.pearls", Event("ClaimProductOrderStarted").ToString());
        Assert.DoesNotContain(Happened, line => line.EndsWith("Failed"));
    }

    [Theory]
    [InlineData("\"doubloons\": 30", "Currency type doubloons does not exist.")]
    [InlineData("\"coins\": -30", "Currency amount -30 is invalid.")]
    public void A_price_that_the_wallet_throws_on_ends_the_purchase(string price, string cause)
    {
        // Replaced before opening, because that is when the catalogue is first loaded.
        Shop.Break(CatalogueRoute, new(200, ShopServer.Catalogue.Replace("\"coins\": 30", price)));
        Open();

        // The wallet's exception reaches the caller as an ordinary failure, with the cause in its
        // text, and the purchase doesn't hang.
        Assert.Equal(($"PurchaseFailed: {cause}", Untouched), (Buy("potion"), Purse));
    }

    /// <summary>
    /// The third column lists what is left to claim. The potion and the sword were not paid with
    /// money, so nothing remains. The quiet product was paid before the game threw, so its order
    /// must survive.
    /// </summary>
    [Theory]
    [InlineData("potion")]
    [InlineData("sword")]
    [InlineData("quiet", "order-T1 quiet")]
    public void A_game_that_throws_when_it_grants_or_asks_still_hears_and_loses_nothing(string productId, params string[] claimable)
    {
        Open();
        Shopper.Meanwhile = () => throw new InvalidOperationException("The bag is full.");

        // The 100 coins are the service's books: it never hears of a purchase whose content wasn't
        // granted.
        Assert.Equal(("PurchaseFailed: The bag is full.", 100), (Buy(productId), Shop["coins"]));

        Assert.Equal(claimable, ClaimPending());
    }

    [Fact]
    public void A_hook_may_answer_from_another_thread()
    {
        Open();
        Shopper.TopUp = "pearl-bag";
        // The answer arrives on a pool thread, for the conversion of the sword as well as the
        // top-up of the necklace.
        Shopper.Answering = answer => Task.Run(answer);
        HashSet<int> threads = [];
        Shopper.Meanwhile = () => threads.Add(Environment.CurrentManagedThreadId);

        Assert.Equal(["bought sword", "bought necklace"], [Buy("sword"), Buy("necklace")]);
        // The shopper's hooks are still called on the game's thread alone, so the store must come
        // back to it before it goes on.
        Assert.Equal([Environment.CurrentManagedThreadId], threads);
    }

    [Fact]
    public void A_callback_that_throws_is_not_followed_by_the_other()
    {
        Open();
        Game.Tolerated = ["No room"];

        Store.Buy(new("potion"), _ => throw new InvalidOperationException("No room"), error => Note("failure"));

        // Once the exception is logged the callback is over, so a failure told because of it would
        // be noted by now.
        Game.Await(() => HasLogged(LogLevel.Error, "No room"));
        Assert.DoesNotContain("failure", Happened);
    }

    [Fact]
    public void Pending_orders_are_all_tried_and_the_first_failure_in_the_list_is_told()
    {
        Open();
        Shop.Paid("T1", "quiet", "sku.quiet");
        // The orders differ in what they carry: "b", "d" and "e" have a payment, "a" is a metagame
        // order alone, and "c" has neither. "b" has both and counts as a payment.
        Shop.Break(PendingRoute, new(200, """
            {"orders": [
              {"id": "a", "productId": "crown", "metagameOrder": {}},
              {"id": "b", "productId": "quiet", "iapOrder": {"transactionId": "T1", "price": null}, "metagameOrder": {}},
              {"id": "c", "productId": "sword"},
              {"id": "d", "productId": "quiet", "iapOrder": {"transactionId": "slow"}},
              {"id": "e", "productId": "quiet", "iapOrder": {}}]}
            """));
        // Holds back the answer to "slow" until another claim has reported its failure. So "d"
        // fails later than "e" but stands before it in the list, which tells the two orders apart.
        var others = new TaskCompletionSource();
        Events.Sent += sent => _ = sent.Id.EndsWith("ClaimProductOrderFailed") && others.TrySetResult();
        Server.On(ClaimRoute, request => (string?)request.Json["transactionId"] switch
        {
            "T1" => new(200, """{"content": {}}"""),
            "slow" => new(409, "taken") { After = others.Task },
            _ => new(400),
        });

        // Success is the mistake here, so it goes to Fail and the awaited answer is the error.
        Error error = Game.Answer<Error>(answer => Store.ClaimPendingOrders(Fail, answer));

        Assert.Equal((409, "taken"), (error.Metadata!["statusCode"], error.Metadata["response"]));
        // A payment without a transaction id is sent all the same, and left to the service to
        // refuse.
        Assert.Contains(Server.Requests, request => request.Text == """{"transactionId":null,"productId":"quiet"}""");
        // Orders with a payment come first and the metagame order last, each group in the order
        // received. "c" is left out, and "b" is still listed after its claim was answered with
        // 200.
        Assert.Equal(["b", "d", "e", "a"], Store.GetPendingOrders()!.Select(order => Assert.IsType<Order>(order).Id));
        Assert.DoesNotContain(Happened, line => line.StartsWith("granted"));
    }

    (string Currency, long Amount, double ReferencePrice) Cost()
    {
        // Single also makes sure that the purchase was reported exactly once.
        Catalog.Modules.Store.PurchaseInfo info = Events.Messages.OfType<Catalog.Modules.Store.PurchaseInfo>().Single();
        return (info.CurrencyCost.CurrencyType, info.CurrencyCost.Amount, info.SkuReferencePrice);
    }

    /// <summary>The plug-in is asked for the money of the pearls, and hasn't answered yet.</summary>
    Task<string> OpenAndBeginToPay()
    {
        Open();
        // Must be set before buying, or the plug-in would pay at once and leave nothing to
        // interrupt.
        Billing.Pays = false;
        Task<string> purchase = BeginBuying("pearl-bag");
        Game.Await(() => Happened.Contains("IAPStarted"));
        return purchase;
    }
}
