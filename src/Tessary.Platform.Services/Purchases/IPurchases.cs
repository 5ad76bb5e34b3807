namespace Tessary.Platform.Purchases;

/// <summary>Purchases for real money, without the store's catalogue and claims.</summary>
public interface IPurchases : IPlatformService
{
    /// <summary>A payment was completed outside any call to buy. Those that nobody heard are kept for the next listener.</summary>
    event Action<Purchase>? PendingPurchaseSucceeded;

    void Buy(PurchaseParams purchaseParams, Action? onSuccess, Action<PurchaseError>? onFailure);

    void Buy(PurchaseParams purchaseParams, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure);

    /// <summary>Buys a subscription in place of another. All else is simply bought.</summary>
    void BuyAndReplace(PurchaseParams purchaseParams, string? replacedSku, Action? onSuccess, Action<PurchaseError>? onFailure);

    /// <inheritdoc cref="BuyAndReplace(PurchaseParams, string, Action, Action{PurchaseError})"/>
    void BuyAndReplace(PurchaseParams purchaseParams, string? replacedSku, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure);

    void RestorePurchases(Action<IReadOnlyList<Purchase>>? onSuccess, Action<PurchaseError>? onFailure);

    /// <summary>Until the billing platform is ready, the list of the last run, or null if there was none.</summary>
    IReadOnlyList<Product>? GetProductsList();
}
