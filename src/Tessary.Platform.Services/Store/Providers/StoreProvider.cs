/*
 * Keeps the store cache in step with the service and hands out the injected purchase providers.
 * The Request methods ask the handler and, on success, replace what the cache holds before calling
 * back; the Get methods only read the cache and send no request. A failed request goes to the
 * caller's failure callback and leaves the cached value as it was.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Store.Analytics;
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;

namespace Tessary.Platform.Store.Providers;

/// <inheritdoc cref="IStoreProvider"/>
sealed class StoreProvider(
    IAnalyticsSender analyticsSender, IPlatformLogger logger, IStoreCache cache, IStoreHandler handler,
    IAttemptPurchaseProvider attemptPurchaseProvider, IClaimProductOrderProvider claimProductOrderProvider, IPurchaseIapProvider purchaseIapProvider,
    IPurchaseProvider purchaseProvider, IPurchaseUsingCurrencyProvider purchaseUsingCurrencyProvider, IStoreEncoder encoder) : IStoreProvider
{
    public IAttemptPurchaseProvider AttemptPurchaseProvider => attemptPurchaseProvider;
    public IPurchaseProvider PurchaseProvider => purchaseProvider;
    public IPurchaseUsingCurrencyProvider PurchaseUsingCurrencyProvider => purchaseUsingCurrencyProvider;
    public IClaimProductOrderProvider ClaimProductOrderProvider => claimProductOrderProvider;
    public IPurchaseIapProvider PurchaseIapProvider => purchaseIapProvider;

    public void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure) => handler.RequestStoreContent(
        model =>
        {
            // Converted before the cache is touched, so a model that makes the encoder throw
            // leaves the old catalogue in place.
            StoreContent content = encoder.ToEntity(model);
            // Stored before the success callback, so that a caller who reads GetStoreContent there
            // sees the new catalogue.
            cache.StoreContent = content;
            analyticsSender.StoreContentUpdated(content);
            success?.Invoke(content);
        },
        failure);

    public IReadOnlyStoreContent GetStoreContent() => cache.StoreContent;

    public void RequestPendingOrders(Action<IReadOnlyPendingOrders>? success, Action<Error>? failure)
    {
        logger.LogDebug("Requesting PendingOrders from server.");
        handler.RequestPendingOrders(
            orders =>
            {
                // The new orders replace the cached ones whole; nothing is merged.
                cache.PendingOrders = orders;
                success?.Invoke(orders);
            },
            failure);
    }

    public IReadOnlyPendingOrders GetPendingOrders() => cache.PendingOrders;
}
