namespace Tessary.Platform.Purchases;

/// <summary>The purchases as the builder and the store see them.</summary>
interface IPurchasesInternal : IPurchases
{
    void Initialize(PurchasesOptions options, string[] enabledServices, Action? onSuccess, Action<PurchaseError>? onFailure);

    void Buy(PurchaseParams purchaseParams, string? replacedSku, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure);
}
