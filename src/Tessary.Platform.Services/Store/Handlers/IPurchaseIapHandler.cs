namespace Tessary.Platform.Store.Handlers;

/// <summary>The request that announces a payment with real money.</summary>
interface IPurchaseIapHandler
{
    void IntentToBuy(string productId, string sku, Action? success, Action<Error>? failure);
}
