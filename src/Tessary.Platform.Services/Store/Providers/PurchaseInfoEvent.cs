using Tessary.Platform.Store.Analytics;
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Providers;

/// <summary>Tells analytics what a purchase has cost, in a currency of the game even where it was real money.</summary>
static class PurchaseInfoEvent
{
    /// <summary>Throws if the product or its SKU is no longer in the catalogue.</summary>
    public static void Send(
        IAnalyticsSender analyticsSender, IReadOnlyStoreCache cache, IReadOnlyProduct product, string purchaseId, string transactionId)
    {
        IReadOnlyDictionary<string, long> cost = ConvertReferencePriceToCurrency(cache, product.Id);
        double referencePrice = product.IsIap ? ReferencePrice(cache, product) : 0;
        analyticsSender.PurchaseInfo(product.Id, purchaseId, product.Price.Sku ?? "", transactionId, product.Content, cost, referencePrice);
    }

    public static IReadOnlyDictionary<string, long> ConvertReferencePriceToCurrency(IReadOnlyStoreCache cache, string productId)
    {
        IReadOnlyProduct product = cache.GetProduct(productId);
        if (!product.IsIap)
            return product.Price.CurrenciesOrNone();

        Dictionary<string, long> cost = [];
        if (cache.StoreContent.RefundConversion is { RealMoneyValue: > 0 } refund)
            cost[refund.CurrencyType ?? ""] = checked((long)Math.Round(ReferencePrice(cache, product) / refund.RealMoneyValue));
        return cost;
    }

    static double ReferencePrice(IReadOnlyStoreCache cache, IReadOnlyProduct product) =>
        cache.StoreContent.ProductSkus[product.Price.Sku!].ReferencePrice;
}
