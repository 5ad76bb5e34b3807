using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>A whole purchase, with the conversion or top-up that it may need.</summary>
interface IAttemptPurchase
{
    void BuyProduct(string productId, AnalyticsPlacement? placement, Action<IReadOnlyContent>? success, Action<Error>? failure);
}
