using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Store.Client.Internal;

/// <summary>The way into the service's part in a purchase for currencies.</summary>
sealed class PurchaseUsingCurrencyInternal(IPurchaseUsingCurrencyProvider provider) : IPurchaseUsingCurrency
{
    public void BuyProduct(IReadOnlyProduct product, Action<IReadOnlyContent>? success, Action<Error>? failure) =>
        provider.BuyProduct(product, success, failure);
}
