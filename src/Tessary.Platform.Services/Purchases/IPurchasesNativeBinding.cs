namespace Tessary.Platform.Purchases;

/// <summary>The way to one billing platform.</summary>
public interface IPurchasesNativeBinding
{
    /// <summary>A payment was completed that no running purchase waits for.</summary>
    event Action<Purchase>? PendingPurchaseSucceeded;

    void Initialize(IReadOnlyList<ProductConfiguration> productsList, string[] enabledServices, Action? onSuccess, Action<PurchaseError>? onFailure);

    void SetPlayerId(string? playerId);

    void SetPayload(IDictionary<string, string?>? payload);

    void BuyProduct(PurchaseParams purchaseParams, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure);

    void BuySubscription(PurchaseParams purchaseParams, string? idToReplace, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure);

    void RestorePurchases(Action<IReadOnlyList<RestoredPurchase>>? onSuccess, Action<PurchaseError>? onFailure);

    List<ProductInfo>? GetProductsList();
}
