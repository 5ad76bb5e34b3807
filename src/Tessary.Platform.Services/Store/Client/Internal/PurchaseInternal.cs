using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Store.Client.Internal;

/// <summary>The way into a purchase without conversion or top-up.</summary>
sealed class PurchaseInternal(IPurchaseProvider provider) : IPurchase
{
    public void Buy(string productId, AnalyticsPlacement? placement, Action<IReadOnlyContent>? success, Action<Error>? failure) =>
        provider.Buy(productId, placement, success, failure);
}
