using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Handlers;

/// <summary>The request that buys for currencies. It is never repeated.</summary>
interface IPurchaseUsingCurrencyHandler
{
    void BuyProduct(IReadOnlyProduct product, Action<IReadOnlyContent>? success, Action<Error>? failure);
}
