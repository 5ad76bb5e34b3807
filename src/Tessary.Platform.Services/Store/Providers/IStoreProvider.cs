using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Providers;

/// <summary>Fetches the catalogue and the pending orders into the cache, and holds the providers of the purchase.</summary>
interface IStoreProvider
{
    IAttemptPurchaseProvider AttemptPurchaseProvider { get; }
    IPurchaseProvider PurchaseProvider { get; }
    IPurchaseUsingCurrencyProvider PurchaseUsingCurrencyProvider { get; }
    IClaimProductOrderProvider ClaimProductOrderProvider { get; }
    IPurchaseIapProvider PurchaseIapProvider { get; }

    void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure);

    IReadOnlyStoreContent GetStoreContent();

    void RequestPendingOrders(Action<IReadOnlyPendingOrders>? success, Action<Error>? failure);

    IReadOnlyPendingOrders GetPendingOrders();
}
