/*
 * Pins down the exact log line that each tested call of the store and wallet senders produces,
 * including the order of its fields and the fields it leaves out. The constructor connects both
 * senders to the analytics and the threading of a real platform. AssertEvents then runs the calls
 * one by one and takes the lines after each. The remaining tests cover events that fail while
 * being built or sent, where the caller must not notice.
 */
using Tessary.Platform.Shared;
using Tessary.Platform.Store.Entities;
using Amounts = System.Collections.Generic.OrderedDictionary<string, long>;
using StoreSender = Tessary.Platform.Store.Analytics.AnalyticsSender;
using WalletSender = Tessary.Platform.Wallet.Analytics.AnalyticsSender;

namespace Tessary.Platform.Tests.Analytics;

/// <summary>From a call of a sender, through the real analytics service, to the line in the local log.</summary>
public sealed class EconomyEventTests : LoggingLibrariesTest
{
    readonly StoreSender _store;
    readonly WalletSender _wallet;

    public EconomyEventTests()
    {
        TessaryPlatform platform = Build(builder => builder.WithAnalytics("abc"));
        _store = new(platform.Analytics!, platform.Threading);
        _wallet = new(platform.Analytics!, platform.Threading);
        // Drops the lines of the platform's start, so that the first event stands alone.
        TakeLines();
    }

    [Fact]
    public void Each_moment_of_the_store_is_one_event_with_its_fields_in_the_schemas_order()
    {
        AnalyticsPlacement bank = AnalyticsPlacement.PiggyBank;
        // Custom fields appear as JSON text inside a field. The accent, the plus sign and the
        // apostrophe show that these characters stay readable in the log.
        var rope = new Item("rope", new Dictionary<string, object?> { ["level"] = 3L, ["maker"] = "Zoé + Jo's" });
        // The lamp has no custom fields, and its line shows the text "null" for them.
        var chest = new Content(new Amounts { ["gold"] = 100 }, [rope, new Item("lamp")]);

        // Null, empty and zero values leave no field: a null SKU, an empty transaction id and a
        // price of 0 vanish from PurchaseInfo. The cost takes just the first currency in the order
        // of insertion, so gems = 50 is reported and ash = 1 is not. Product ids keep the given
        // order, b before a. TrimStart removes the space that the raw string literal needs before
        // its opening quote, as the JSON has none after the comma.
        AssertEvents("store",
            (() => _store.BuyProductAttempted("P", "U", bank), "BuyProductAttempted purchase_id=U product_id=P placement=PiggyBank"),
            (() => _store.BuyProductSucceeded(true, "P", "U", bank, "Q"), "BuyProductSucceeded purchase_id=U order_id=not_implemented "
                + "product_id=P placement=PiggyBank converted_currencies=true suplimentary_iap_product_id=Q"),
            (() => _store.BuyProductSucceeded(false, "P", "U", null, null),
                "BuyProductSucceeded purchase_id=U order_id=not_implemented product_id=P"),
            (() => _store.BuyProductFailed("P", "U", bank, "R"), "BuyProductFailed purchase_id=U product_id=P placement=PiggyBank reason=R"),
            (() => _store.BuyProductFailed("P", "U", AnalyticsPlacement.Other(null), null), "BuyProductFailed purchase_id=U product_id=P"),
            (() => _store.StoreContentUpdated(new StoreContent { Products = [new Product { Id = "b" }, new Product { Id = "a" }] }),
                """StoreContentUpdated product_ids=["b","a"]"""),
            (() => _store.PurchaseInfo("P", "U", "S", "T", chest, new Amounts { ["gems"] = 50, ["ash"] = 1 }, 4.99),
                """PurchaseInfo product_id=P purchase_id=U sku=S transaction_id=T content={"currencies":[{"currency_type":"gold","amount":100}],"""
                + """ "items":[{"item_id":"rope","amount":1,"custom_fields":"{"level":3,"maker":"Zoé + Jo's"}"},""".TrimStart()
                + """{"item_id":"lamp","amount":1,"custom_fields":"null"}]} """
                + """currency_cost={"currency_type":"gems","amount":50} sku_reference_price=4.99"""),
            (() => _store.PurchaseInfo("P", "U", null, "", new Content(), null, 0), "PurchaseInfo product_id=P purchase_id=U content={}"),
            (() => _store.ClaimProductOrderStarted("O", "S", "P", "T"), "ClaimProductOrderStarted order_id=O transaction_id=T product_id=P sku=S"),
            (() => _store.ClaimProductOrderSucceeded("O", "S", "P", "T"),
                "ClaimProductOrderSucceeded order_id=O transaction_id=T product_id=P sku=S"),
            (() => _store.ClaimProductOrderFailed("O", "S", "P", "T", "C", "R"),
                "ClaimProductOrderFailed order_id=O transaction_id=T product_id=P sku=S error_reason=R error_code=C"),
            (() => _store.BuyProductStarted("S", bank, "P"), "BuyProductStarted product_id=P sku=S placement=PiggyBank"),
            (() => _store.ConcurrentIapNotAllowed("S", "P"), "ConcurrentIAPNotAllowed product_id=P sku=S"),
            (() => _store.CreateIntentionToBuySucceeded("S", "P"), "CreateIntentionToBuySucceeded product_id=P sku=S"),
            (() => _store.CreateIntentionToBuyFailed("S", "P", "C", "R"),
                "CreateIntentionToBuyFailed product_id=P sku=S error_reason=R error_code=C"),
            (() => _store.IapStarted("S", "P", bank), "IAPStarted product_id=P sku=S placement=PiggyBank"),
            (() => _store.IapSucceeded("S", "P", "T"), "IAPSucceeded product_id=P sku=S transaction_id=T"),
            (() => _store.IapFailed("S", "P", "T", "C", "R"), "IAPStoreFailed product_id=P sku=S transaction_id=T error_reason=R error_code=C"),
            (() => _store.InitializeIap(["s", "t"]), """InitializeIAP skus=["s","t"]"""),
            (_store.IapInitializationSucceeded, "IAPInitializationSucceeded"),
            (() => _store.IapInitializationFailed("C", "R"), "IAPInitializationFailed error_reason=R error_code=C"));
    }

    /// <summary>
    /// A spend of -5 with balance 0 and an empty reason keeps only type and amount, so negative
    /// amounts pass unchanged. In a conversion, 5 and 20 are the amount and balance of the gems,
    /// 500 and 1500 those of the coins. A currency with balance 0 stays in the list, with its type
    /// alone.
    /// </summary>
    [Fact]
    public void Each_change_of_the_wallet_is_one_event_without_what_is_zero_or_empty() => AssertEvents("wallet",
        (() => _wallet.EarnCurrency("coins", 100, 250, "quest"),
            """EarnCurrency earn_transaction={"currency_type":"coins","amount":100,"balance":250,"kind":"quest"}"""),
        (() => _wallet.SpendCurrency("coins", -5, 0, ""), """SpendCurrency spend_transaction={"currency_type":"coins","amount":-5}"""),
        (() => _wallet.ConvertCurrency("gems", "coins", 5, 500, 20, 1500, "shop"),
            """ConvertCurrency earn_transaction={"currency_type":"coins","amount":500,"balance":1500,"kind":"shop"} """
            + """spend_transaction={"currency_type":"gems","amount":5,"balance":20,"kind":"shop"}"""),
        (() => _wallet.CurrenciesBalance(new Amounts { ["coins"] = 10, ["gems"] = 0 }),
            """CurrenciesBalance balances=[{"currency_type":"coins","amount":10},{"currency_type":"gems"}]"""));

    [Fact]
    public void An_event_that_cannot_be_built_is_logged_and_its_caller_goes_on()
    {
        // Null is not treated like empty here: the event cannot be built, so a warning naming it
        // replaces the line and no exception reaches the caller.
        _wallet.ConvertCurrency("gems", "coins", 5, 500, 20, 1500, reason: null!);
        _store.ClaimProductOrderStarted("O", sku: null!, "P", "T");

        Assert.Empty(TakeLines());
        Assert.True(HasLogged(LogLevel.Warning, "The analytics event for ConvertCurrency"));
        Assert.True(HasLogged(LogLevel.Warning, "The analytics event for ClaimProductOrderStarted"));
    }

    [Fact]
    public void An_event_from_another_thread_arrives_on_the_games_and_a_failure_there_spares_the_caller()
    {
        var analytics = new RecordingAnalytics();
        var sender = new EventSender(analytics, Platform.Threading);
        List<int> threads = [];
        // Subscribed before the throwing handler, so the thread is noted before the exception ends
        // the call.
        analytics.Sent += _ => threads.Add(Environment.CurrentManagedThreadId);
        analytics.Sent += _ => throw new IOException("The logger is broken.");
        Game.Tolerated = ["The logger is broken."];

        sender.Send("Here");
        // The task completes although the event has yet to arrive. The wait below lets the game
        // take it over on its own thread.
        Game.Await(Task.Run(() => sender.Send("There")));
        Game.Await(() => threads.Count == 2);

        // One distinct id for two events: both arrived on the thread of the test, which is also
        // the game's.
        Assert.Equal([Environment.CurrentManagedThreadId], threads.Distinct());
    }

    void AssertEvents(string module, params (Action Report, string Line)[] cases)
    {
        foreach ((Action report, string line) in cases)
        {
            report();
            // Taking the lines after each call ties a line to its case. Single fails both when an
            // event is missing and when a call sends two.
            Assert.Equal($"event catalog.modules.{module}.{line}", Assert.Single(TakeLines()));
        }
    }
}
