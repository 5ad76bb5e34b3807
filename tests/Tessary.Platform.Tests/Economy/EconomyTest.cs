/*
 * Sets up the shared scene for tests of wallet and store: a scripted shop service, a scripted
 * billing plug-in, a shopper who answers the hooks, and recorded analytics. All of them write to
 * one queue, so a test can compare the order of events across them. A test normally calls Open,
 * which builds the platform, waits for it and clears what start-up noted, and then buys or claims.
 * The helpers turn the platform's callbacks into return values or tasks.
 */
using System.Collections.Concurrent;
using Tessary.Platform.Purchases.Android;
using Tessary.Platform.Store;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Wallet;

namespace Tessary.Platform.Tests.Economy;

/// <summary>A platform with wallet and store against a <see cref="ShopServer"/>, and one list of all that happens in them.</summary>
public abstract class EconomyTest : PlatformTest
{
    protected const string AccountId = "0b5e7c1a-3f2d-4a8e-9c47-5d1e6f2a8b90";

    protected const string BuyRoute = "POST store.test/v1/products/buy";
    protected const string IntentionRoute = "POST store.test/v1/purchase-intentions";
    protected const string ClaimRoute = "PUT store.test/v1/orders/iap/claim";
    protected const string CatalogueRoute = "GET store.test/v1/store-content";
    protected const string PendingRoute = "GET store.test/v1/orders/pending";
    protected const string ConvertRoute = "POST wallet.test/v1/wallet/convert";

    /// <summary>
    /// Requests are noted by the web server's handlers and the rest by callbacks in the game, so
    /// writers may come from different threads.
    /// </summary>
    readonly ConcurrentQueue<string> _happened = [];

    protected EconomyTest()
    {
        Shop = new(Server, Note);
        Billing = new();
        // The wallet is passed as a function because Build puts a new platform in place later; the
        // shopper must see that one.
        Shopper = new(() => Platform.Wallet!, Note);
        Layer.Replace<IAndroidNativeBridge>(Billing);
        Billing.Called += Note;
        // Lets the service know of a payment, without which a claim for it would be answered with
        // 404.
        Billing.Paid += Shop.Paid;
        // The short name is what follows the last dot; an id without dots is kept whole.
        Events.Sent += sent => Note(sent.Id.Split('.')[^1]);
        Server.ServeAccounts();
    }

    private protected ShopServer Shop { get; }
    private protected Shopper Shopper { get; }
    private protected ScriptedBilling Billing { get; }
    protected RecordingAnalytics Events { get; } = new();

    /// <summary>Requests, events by their short names, calls of the plug-in, grants, questions and callbacks.</summary>
    protected string[] Happened => [.. _happened];

    protected IStore Store => Platform.Store!;
    protected IWallet Wallet => Platform.Wallet!;

    /// <summary>What the wallet's cache holds, such as "coins=100 gems=10 shells=8 pearls=0".</summary>
    protected string Purse => Text(Game.Answer<IWalletBalance>(answer => Wallet.GetWalletBalance(answer, Fail)));

    protected StoreOptions ShopperOptions => new()
    {
        ContentGiver = Shopper,
        CurrencyConverter = Shopper,
        ConversionConfirmationHook = Shopper,
        CallIapToAcquireCurrencyHook = Shopper,
    };

    protected static string Text(IWalletBalance balance) =>
        Shopper.Text(balance.Currencies.Select(held => KeyValuePair.Create(held.Key, held.Value.Amount)));

    /// <summary>
    /// Taking an object lets this serve as the error callback for any error class, since delegates
    /// are contravariant for reference types.
    /// </summary>
    protected static void Fail(object unexpected) => Assert.Fail($"Nobody expected {unexpected}");

    protected void Note(string what) => _happened.Enqueue(what);

    protected TessaryPlatformBuilder WithEvents(bool logsIn = true) =>
        Builder(logsIn).WithPlayer(AccountId).WithAnalytics("app", new() { CustomAnalytics = Events });

    protected void Build(TessaryPlatformBuilder builder) => Platform = (TessaryPlatform)builder.Build();

    /// <summary>Logs in and waits until wallet, store and billing are ready.</summary>
    protected void Open(StoreOptions? options = null)
    {
        Build(WithEvents().WithWallet(new(null)).WithStore(options ?? ShopperOptions));
        AwaitOpening();
    }

    /// <summary>
    /// To be called after Build by a test that does not use Open. Clearing the notes at the end
    /// keeps start-up requests and events out of what the test compares.
    /// </summary>
    protected void AwaitOpening()
    {
        Game.Await(() => Platform.Purchases!.IsInitialized && ((IPlatformService)Wallet).IsInitialized);
        Forget();
    }

    /// <summary>
    /// Clears both records together. Event expects a single match, so a leftover event of the same
    /// name would make it throw.
    /// </summary>
    protected void Forget()
    {
        _happened.Clear();
        Events.Events.Clear();
    }

    /// <summary>Ends with "bought" and what was delivered, or with the error's code. A second callback throws.</summary>
    protected Task<string> BeginBuying(string productId, AnalyticsPlacement? placement = null)
    {
        // SetResult throws when the task has already ended, which is how a second callback is
        // caught.
        var outcome = new TaskCompletionSource<string>();
        Store.Buy(
            new(productId) { AnalyticsPlacement = placement },
            content => End($"bought {Shopper.Text(content)}"),
            error => End(error.Metadata!.TryGetValue("error", out object? cause) ? $"{error.Code}: {cause}" : error.Code!));
        return outcome.Task;

        void End(string text)
        {
            // Noted first, so that the line is already in the list when whoever awaits the task
            // goes on.
            Note(text);
            outcome.SetResult(text);
        }
    }

    protected string Buy(string productId, AnalyticsPlacement? placement = null) => Game.Await(BeginBuying(productId, placement));

    /// <summary>The orders that were claimed, as their ids and products.</summary>
    protected IEnumerable<string> ClaimPending() => Game.Answer<IEnumerable<IReadOnlyOrder>>(answer => Store.ClaimPendingOrders(answer, Fail))
        .Select(order => $"{order.Id} {order.ProductId}");

    /// <summary>
    /// Throws unless exactly one event with this short name was sent since the last Forget.
    /// </summary>
    protected RecordedEvent Event(string name) => Events.Events.Single(sent => sent.Id.Split('.')[^1] == name);
}
