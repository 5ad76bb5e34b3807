using Tessary.Platform.Analytics;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Purchases;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.Adapters;
using Tessary.Platform.Store.Analytics;
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;
using Tessary.Platform.Store.Providers;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Store.Client.Internal;

/// <summary>Puts the store's parts together, and refuses every operation until the first catalogue has come.</summary>
sealed class Store(IPlatformThreading threading, IPlatformLogger logger) : IStore, IStoreInternal
{
    readonly StartOnce _start = new("Store", logger);

    // These four come from Initialize.
    public IStoreProvider StoreProvider { get; private set; } = null!;
    public IAttemptPurchase AttemptPurchase { get; private set; } = null!;
    public IClaimProductOrder ClaimProductOrder { get; private set; } = null!;
    public IReadOnlyStoreCache Cache { get; private set; } = null!;

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => _start.IsStarted;

    public void Initialize(
        StoreOptions storeOptions, IPurchasesInternal purchases, IAnalytics analytics, IPlatformIdentification identification,
        IPlatformNetworking networking)
    {
        if (!_start.TryBegin())
            return;

        Assemble(storeOptions, purchases, new AnalyticsSender(analytics, threading), identification, networking);
        StoreProvider.RequestStoreContent(
            content =>
            {
                StartBilling(purchases, content);
                _start.Succeed();
                storeOptions.StoreInitialized?.Invoke(this, null);
            },
            error =>
            {
                _start.Fail("the Store content could not be fetched", error);
                storeOptions.StoreInitialized?.Invoke(null, error);
            });
    }

    public void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure)
    {
        if (IsReady(failure))
            StoreProvider.RequestStoreContent(success, failure);
    }

    public IReadOnlyStoreContent? GetStoreContent() => IsReady() ? Cache.StoreContent : null;

    public void RequestPendingOrders(Action<IEnumerable<IReadOnlyOrder>>? success, Action<Error>? failure)
    {
        if (IsReady(failure))
            StoreProvider.RequestPendingOrders(orders => success?.Invoke(Plain(orders)), failure);
    }

    public IEnumerable<IReadOnlyOrder>? GetPendingOrders() => IsReady() ? Plain(Cache.PendingOrders) : null;

    public void ClaimPendingOrders(Action<IEnumerable<IReadOnlyOrder>>? success, Action<Error>? failure)
    {
        if (IsReady(failure))
            StoreProvider.RequestPendingOrders(orders => ClaimAll([.. orders.GetIapOrders()], success, failure).Drop(), failure);
    }

    public void Buy(Entities.PurchaseParams purchaseParams, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        if (IsReady(failure))
            AttemptPurchase.BuyProduct(purchaseParams.ProductId, purchaseParams.AnalyticsPlacement, success, failure);
    }

    void Assemble(
        StoreOptions options, IPurchasesInternal purchases, IAnalyticsSender sender, IPlatformIdentification identification,
        IPlatformNetworking networking)
    {
        ICharger charger = options.Charger ?? new NullCharger(logger);
        ICurrencyConverter converter = options.CurrencyConverter ?? new NullCurrencyConverter();
        IContentGiver giver = options.ContentGiver ?? new NullContentGiver(logger);
        IConversionConfirmationHook confirmation = options.ConversionConfirmationHook ?? new NullConversionConfirmationHook();
        ICallIapToAcquireCurrencyHook topUp = options.CallIapToAcquireCurrencyHook ?? new NullCallIapToAcquireCurrencyHook();

        var cache = new StoreCache();
        var encoder = new StoreEncoder();
        var claim = new ClaimProductOrderProvider(new ClaimProductOrderHandler(networking), encoder, logger, sender);
        var iap = new PurchaseIapProvider(identification, sender, purchases, logger, new PurchaseIapHandler(networking), threading);
        var usingCurrency = new PurchaseUsingCurrencyProvider(logger, new PurchaseUsingCurrencyHandler(networking, encoder));
        var purchase = new PurchaseProvider(charger, claim, giver, iap, usingCurrency, cache, threading);
        var attempt = new AttemptPurchaseProvider(sender, confirmation, topUp, cache, charger, converter, purchase, logger, threading);
        var handler = new StoreHandler(networking, encoder, new ServiceRouteProvider(ServiceRouteProvider.DefaultHost));

        StoreProvider = new StoreProvider(sender, logger, cache, handler, attempt, claim, iap, purchase, usingCurrency, encoder);
        Cache = cache;
        AttemptPurchase = new AttemptPurchaseInternal(attempt);
        ClaimProductOrder = new ClaimProductOrderInternal(claim);
    }

    void StartBilling(IPurchasesInternal purchases, IReadOnlyStoreContent content)
    {
        IEnumerable<ProductConfiguration> products = content.ProductSkus.Select(sku => new ProductConfiguration(
            sku.Key, sku.Value.IsNonConsumable ? ProductType.NonConsumableInAppPurchase : ProductType.ConsumableInAppPurchase));
        purchases.Initialize(
            new([.. products]),
            enabledServices: ["store"],
            () => logger.LogInfo("Purchases initialization succeeded."),
            error => logger.LogInfo($"Purchases initialization failed. Error={error}"));
    }

    async Task ClaimAll(IReadOnlyIapOrder[] orders, Action<IEnumerable<IReadOnlyOrder>>? success, Action<Error>? failure)
    {
        Error?[] errors = await Task.WhenAll(orders.Select(Claim));
        await threading.Dispatch(() =>
        {
            if (errors.OfType<Error>().FirstOrDefault() is { } first)
                failure?.Invoke(first);
            else
                success?.Invoke([.. orders.Select(Plain)]);
        });
    }

    Task<Error?> Claim(IReadOnlyIapOrder order)
    {
        var outcome = new TaskCompletionSource<Error?>();
        ClaimProductOrder.ClaimProductOrder(order, _ => outcome.SetResult(null), outcome.SetResult);
        return outcome.Task;
    }

    bool IsReady(Action<Error>? failure = null)
    {
        if (IsInitialized)
            return true;
        logger.LogError(_start.IsStarting
            ? "You're trying to access a Store feature but the Store is initializing"
            : "You're trying to access a Store feature but the Store is not initialized yet.");
        failure?.Invoke(Errors.NotInitialized);
        return false;
    }

    static List<IReadOnlyOrder> Plain(IReadOnlyPendingOrders orders) =>
        [.. orders.GetIapOrders().Select(Plain), .. orders.GetMetagameOrders().Select(Plain)];

    static Order Plain(IReadOnlyOrder order) => new() { Id = order.Id, ProductId = order.ProductId, IsClaimed = order.IsClaimed };
}
