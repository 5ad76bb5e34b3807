/*
 * Checks the product against the cache, then takes one of two routes. A currency purchase is
 * charged, granted and reported to the service in one go. A real-money purchase waits for the
 * billing provider, then is granted, announced to the webhook if there is one, and claimed. Both
 * share TryGrant, which stops the route if the content can't be given.
 */
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Cheats;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Store.Providers;

/// <summary>Takes the price, grants the content, and only then tells the service. Its answer decides the callback, and undoes nothing.</summary>
sealed class PurchaseProvider(
    ICharger currencyCharger, IClaimProductOrderProvider claimProductOrderProvider, IContentGiver contentGiver,
    IPurchaseIapProvider purchaseIapProvider, IPurchaseUsingCurrencyProvider purchaseUsingCurrencyProvider, IStoreCache cache,
    IPlatformThreading threading, IWebhookNotifier? webhookNotifier = null) : IPurchaseProvider
{
    public void Buy(string productId, AnalyticsPlacement? placement, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        (IReadOnlyProduct? product, Error? error) = PurchaseProductValidator.Validate(cache, productId);
        // Validate gives an error whenever it gives no product, so the error can't be null here.
        if (product is null)
            failure?.Invoke(error!);
        else if (product.IsIap)
            purchaseIapProvider.BuyProduct(product, placement, Paid, failure);
        else
            BuyForCurrencies(product, placement ?? AnalyticsPlacement.OptimisticPurchaseCharging, success, failure);

        // Delivery goes through the dispatcher instead of running inside the payment's own
        // callback.
        void Paid(IapOrder order) => threading.Dispatch(() => Deliver(product, order, success, failure)).Drop();
    }

    /// <summary>
    /// Passed on so that the payment provider drops its subscription to the billing event.
    /// </summary>
    public void Dispose() => purchaseIapProvider.Dispose();

    void BuyForCurrencies(IReadOnlyProduct product, AnalyticsPlacement placement, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        // Charging comes first: if it returns false, nothing is granted and the service isn't
        // told.
        if (!currencyCharger.SpendCurrencies(product.Price.CurrenciesOrNone(), placement.Value ?? ""))
            failure?.Invoke(Errors.InsufficientCurrencies);
        else if (TryGrant(product, failure))
            purchaseUsingCurrencyProvider.BuyProduct(product, success, failure);
    }

    void Deliver(IReadOnlyProduct product, IapOrder order, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        // A subscription ends with empty content: no grant, no webhook and no claim.
        if (product.IsSubscription)
        {
            success?.Invoke(new Content());
            return;
        }
        if (!TryGrant(product, failure))
            return;

        // With a notifier, the claim is its success callback. If the notice fails, the content
        // stays granted, the caller gets the failure and the order isn't claimed.
        if (webhookNotifier is null)
            Claim();
        else
            webhookNotifier.SendNewPurchase(order.TransactionId, order.Sku, product.Id, Claim, failure);

        void Claim() => claimProductOrderProvider.ClaimProductOrder(order, success, failure);
    }

    /// <summary>If the game's giver throws, the service is told nothing: it keeps the currencies, or the order stays to be claimed.</summary>
    bool TryGrant(IReadOnlyProduct product, Action<Error>? failure)
    {
        try
        {
            contentGiver.Give(product.Content);
        }
        catch (Exception error)
        {
            failure?.Invoke(Errors.PurchaseFailedBecause(error.Message));
            return false;
        }

        // While the player paid, a catalogue without this product may have come.
        if (PurchaseProductValidator.Find(cache, product.Id) is not null)
            cache.DecreaseProductSupply(product.Id);
        return true;
    }
}
