using Tessary.Platform.Analytics;
using Tessary.Platform.Logging;
using Tessary.Platform.Purchases.Android;

namespace Tessary.Platform.Purchases.Client.Internal;

/// <summary>Starts the billing platform, lets only configured products be bought, and holds payments that nobody is there to hear of.</summary>
sealed class Purchases : IPurchasesInternal
{
    readonly IPlatformIdentification _identification;
    readonly IPlatformLogger _logger;
    readonly PurchasesAnalyticsHelper _analytics;
    readonly IPurchasesNativeBinding _nativePurchases;
    readonly Dictionary<string, ProductType> _productTypes = [];
    readonly Queue<Purchase> _unprocessedPendingPurchases = [];

    public Purchases(
        IPlatformIdentification identification, IPlatformLogger logger, IAnalytics analytics, IPurchasesNativeBinding? nativePurchases = null)
    {
        (_identification, _logger, _analytics) = (identification, logger, new(analytics));
        _nativePurchases = nativePurchases ?? new PurchasesAndroidBinding(logger);
        _nativePurchases.PendingPurchaseSucceeded += HandlePendingPurchases;
    }

    /// <summary>The listeners of <see cref="PendingPurchaseSucceeded"/>. Who joins here is not told of the payments that are held.</summary>
    public event Action<Purchase>? PendingPurchaseProcessed;

    public event Action<Purchase>? PendingPurchaseSucceeded
    {
        add
        {
            PendingPurchaseProcessed += value;
            while (value is not null && _unprocessedPendingPurchases.TryDequeue(out Purchase? held))
                value(held);
        }
        remove => PendingPurchaseProcessed -= value;
    }

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized { get; private set; }

    public void Initialize(PurchasesOptions options, string[] enabledServices, Action? onSuccess, Action<PurchaseError>? onFailure)
    {
        if (IsInitialized)
        {
            PurchaseError error = Logged(
                PurchaseErrorType.AlreadyInitialized, "Sdk was already initialized, please check if it was not initialized in other sdk");
            onFailure?.Invoke(error);
            options.PurchasesInitialized?.Invoke(error);
            return;
        }

        _analytics.InitializationStarted();
        _nativePurchases.Initialize(
            options.ProductConfigs,
            enabledServices,
            () =>
            {
                Open(options.ProductConfigs);
                onSuccess?.Invoke();
                options.PurchasesInitialized?.Invoke(null);
            },
            error =>
            {
                _analytics.InitializationFailed();
                options.PurchasesInitialized?.Invoke(error);
                onFailure?.Invoke(error);
            });
    }

    public void Buy(PurchaseParams purchaseParams, string? replacedSku, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure)
    {
        if (!IsReadyFor(nameof(Buy), onFailure))
            return;
        if (!_productTypes.TryGetValue(purchaseParams.Sku, out ProductType type))
        {
            PurchaseError error = Logged(PurchaseErrorType.ProductNotLoaded, "This product was not set in the initialize method");
            onFailure?.Invoke(error);
            return;
        }

        _nativePurchases.SetPayload(purchaseParams.CustomMetadata);
        if (type == ProductType.Subscription)
            BuySubscription(purchaseParams, replacedSku, onSuccess, onFailure);
        else
            _nativePurchases.BuyProduct(purchaseParams, onSuccess, onFailure);
    }

    public void Buy(PurchaseParams purchaseParams, Action? onSuccess, Action<PurchaseError>? onFailure) =>
        BuyAndReplace(purchaseParams, replacedSku: null, onSuccess, onFailure);

    public void Buy(PurchaseParams purchaseParams, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure) =>
        Buy(purchaseParams, replacedSku: null, onSuccess, onFailure);

    public void BuyAndReplace(PurchaseParams purchaseParams, string? replacedSku, Action? onSuccess, Action<PurchaseError>? onFailure) =>
        Buy(purchaseParams, replacedSku, _ => onSuccess?.Invoke(), onFailure);

    public void BuyAndReplace(PurchaseParams purchaseParams, string? replacedSku, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure) =>
        Buy(purchaseParams, replacedSku, onSuccess, onFailure);

    /// <summary>Goes straight to the billing platform, without any check.</summary>
    public void BuySubscription(PurchaseParams purchaseParams, string? replacedSku, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure) =>
        _nativePurchases.BuySubscription(purchaseParams, replacedSku, onSuccess, onFailure);

    public void RestorePurchases(Action<IReadOnlyList<Purchase>>? onSuccess, Action<PurchaseError>? onFailure)
    {
        if (!IsReadyFor(nameof(RestorePurchases), onFailure))
            return;
        _nativePurchases.RestorePurchases(restored => onSuccess?.Invoke([.. restored.Select(one => new Purchase(one.Sku, one.OrderId))]), onFailure);
    }

    public IReadOnlyList<Product>? GetProductsList()
    {
        if (!IsInitialized)
            return ProductsCache.GetProducts();

        List<Product> products = [];
        foreach (ProductInfo info in _nativePurchases.GetProductsList() ?? [])
        {
            if (info.Sku is { } sku && _productTypes.TryGetValue(sku, out ProductType type))
                products.Add(new(sku, info.Name, info.Price, info.PriceValue, info.CurrencyCode, type));
        }
        return products;
    }

    void Open(IReadOnlyList<ProductConfiguration> products)
    {
        _logger.LogDebug("Purchases native systems initialized successfully");
        IsInitialized = true;
        _analytics.InitializationSucceeded();

        _identification.PlayerUpdated += player => _nativePurchases.SetPlayerId(player.AccountId);
        if (string.IsNullOrWhiteSpace(_identification.Player.AccountId))
            _logger.LogWarning("Purchases: playerId is empty! please make sure you set this information. It is very important for analytics!");
        else
            _nativePurchases.SetPlayerId(_identification.Player.AccountId);

        _productTypes.Clear();
        foreach (ProductConfiguration product in products)
            _productTypes.TryAdd(product.Sku, product.ProductType);
        ProductsCache.SaveProducts(GetProductsList());
    }

    bool IsReadyFor(string method, Action<PurchaseError>? onFailure)
    {
        if (IsInitialized)
            return true;
        _analytics.NotInitialized(method);
        PurchaseError error = Logged(PurchaseErrorType.NotInitialized, "The sdk was not initialized");
        onFailure?.Invoke(error);
        return false;
    }

    void HandlePendingPurchases(Purchase purchase)
    {
        if (PendingPurchaseProcessed is { } listeners)
            listeners(purchase);
        else
            _unprocessedPendingPurchases.Enqueue(purchase);
    }

    PurchaseError Logged(PurchaseErrorType type, string reason)
    {
        _logger.LogError($"A problem occured :{type} reason: {reason}");
        return new(type, reason);
    }
}
