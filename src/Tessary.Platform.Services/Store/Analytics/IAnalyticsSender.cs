using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Analytics;

/// <summary>Reports the moments of a purchase. Pass "" for a text that is missing: null loses the event, unless the type allows it.</summary>
interface IAnalyticsSender
{
    void BuyProductAttempted(string productId, string purchaseId, AnalyticsPlacement? placement);

    void BuyProductSucceeded(
        bool convertedCurrencies, string productId, string purchaseId, AnalyticsPlacement? placement, string? supplementaryIapProductId);

    void BuyProductFailed(string productId, string purchaseId, AnalyticsPlacement? placement, string? reason);

    void StoreContentUpdated(IReadOnlyStoreContent storeContent);

    /// <param name="currencyCost">Only its first entry is reported.</param>
    void PurchaseInfo(
        string productId, string purchaseId, string? sku, string transactionId, IReadOnlyContent content,
        IReadOnlyDictionary<string, long>? currencyCost, double skuReferencePrice);

    void ClaimProductOrderStarted(string orderId, string sku, string productId, string transactionId);

    void ClaimProductOrderSucceeded(string orderId, string sku, string productId, string transactionId);

    void ClaimProductOrderFailed(string orderId, string sku, string productId, string transactionId, string errorCode, string errorReason);

    void BuyProductStarted(string sku, AnalyticsPlacement? placement, string productId);

    void ConcurrentIapNotAllowed(string sku, string productId);

    void CreateIntentionToBuySucceeded(string sku, string productId);

    void CreateIntentionToBuyFailed(string sku, string productId, string errorCode, string errorReason);

    void IapStarted(string sku, string productId, AnalyticsPlacement? placement);

    void IapSucceeded(string sku, string productId, string transactionId);

    void IapFailed(string sku, string productId, string transactionId, string errorCode, string errorReason);

    void InitializeIap(IEnumerable<string> skus);

    void IapInitializationSucceeded();

    void IapInitializationFailed(string errorCode, string errorReason);
}
