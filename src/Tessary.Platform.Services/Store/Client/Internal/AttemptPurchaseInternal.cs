using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Store.Client.Internal;

/// <summary>The way into a whole purchase.</summary>
sealed class AttemptPurchaseInternal(IAttemptPurchaseProvider provider) : IAttemptPurchase
{
    public void BuyProduct(string productId, AnalyticsPlacement? placement, Action<IReadOnlyContent>? success, Action<Error>? failure) =>
        provider.BuyProduct(productId, placement, success, failure);
}
