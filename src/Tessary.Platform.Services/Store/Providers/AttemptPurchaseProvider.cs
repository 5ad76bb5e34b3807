/*
 * Runs a whole purchase, from product id to callback. BuyProduct starts Attempt, which finds the
 * product, has RescueCurrencies convert or top up if the wallet is short, buys through the
 * purchase provider and reports to analytics. Steps pass on an Outcome with either content or an
 * error, and Guarded brings exceptions into that same form.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.Analytics;
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Store.Providers;

/// <summary>Sees that the player can pay, has the product bought, and reports it. Whatever throws, the caller hears once.</summary>
sealed partial class AttemptPurchaseProvider(
    IAnalyticsSender analyticsSender, IConversionConfirmationHook confirmationHook, ICallIapToAcquireCurrencyHook topUpHook, IStoreCache cache,
    ICharger charger, ICurrencyConverter converter, IPurchaseProvider purchaseProvider, IPlatformLogger logger, IPlatformThreading threading)
    : IAttemptPurchaseProvider
{
    public void BuyProduct(string productId, AnalyticsPlacement? placement, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        // Nothing waits for this task: the result reaches the caller through the callbacks alone.
        Run().Drop();

        async Task Run()
        {
            // The callbacks run outside Guarded, so a success callback that throws doesn't lead to
            // a failure call as well.
            Outcome outcome = await Guarded(() => Attempt(productId, placement));
            if (outcome.Error is { } error)
                failure?.Invoke(error);
            else
                success?.Invoke(outcome.Content!);
        }
    }

    public void Dispose() => purchaseProvider.Dispose();

    async Task<Outcome> Attempt(string productId, AnalyticsPlacement? placement)
    {
        // An unknown product ends here, before any event is sent.
        if (PurchaseProductValidator.Find(cache, productId) is not { } product)
            return new(Error: Errors.ProductNotFound);

        // Ties together the events of this one attempt.
        string purchaseId = Guid.NewGuid().ToString();
        analyticsSender.BuyProductAttempted(productId, purchaseId, placement);

        Rescue rescue = new();
        IReadOnlyDictionary<string, long> price = product.Price.CurrenciesOrNone();
        // Products for real money skip the wallet, since a store payment covers them.
        if (!product.IsIap && !charger.HasEnoughCurrency(price))
        {
            // Stock is checked before any rescue, because a conversion or top-up can't be taken
            // back. With a price of 100, a balance of 40 and nothing left in stock, the player
            // gets the error and isn't asked to convert.
            rescue = PurchaseProductValidator.Validate(cache, productId).Error is { } soldOut ? new(soldOut) : await RescueCurrencies(price);
            if (rescue.Error is not null)
                return new(Error: rescue.Error);
        }

        // Guarded a second time so that an exception in the purchase comes back as an Outcome and
        // the failure event is still sent.
        Outcome outcome = await Guarded(() => Buy(productId, placement));
        if (outcome.Error is { } error)
        {
            analyticsSender.BuyProductFailed(productId, purchaseId, placement, error.Message ?? "");
            return outcome;
        }
        analyticsSender.BuyProductSucceeded(rescue.ConvertedCurrencies, productId, purchaseId, placement, rescue.SupplementaryIapProductId);
        EventSender.Try("PurchaseInfo", () => PurchaseInfoEvent.Send(analyticsSender, cache, product, purchaseId, transactionId: ""));
        return outcome;
    }

    /// <summary>
    /// Makes one awaitable result of two callbacks; the first answer counts and later ones are
    /// ignored. A top-up also comes through here, and so skips the wallet check and events of
    /// Attempt.
    /// </summary>
    Task<Outcome> Buy(string productId, AnalyticsPlacement? placement)
    {
        var outcome = new TaskCompletionSource<Outcome>();
        purchaseProvider.Buy(productId, placement, content => outcome.TrySetResult(new(content)), error => outcome.TrySetResult(new(Error: error)));
        return outcome.Task;
    }

    /// <summary>The adapters are the game's code, and the wallet's throw on a price in a currency that it doesn't know.</summary>
    static async Task<Outcome> Guarded(Func<Task<Outcome>> step)
    {
        try
        {
            // The await must stay inside the try: returning the task itself would let a later
            // exception pass the catch.
            return await step();
        }
        catch (Exception error)
        {
            return new(Error: Errors.PurchaseFailedBecause(error.Message));
        }
    }

    sealed record Outcome(IReadOnlyContent? Content = null, Error? Error = null);
}
