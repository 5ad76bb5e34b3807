using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>The service's part in a purchase for currencies.</summary>
interface IPurchaseUsingCurrency
{
    void BuyProduct(IReadOnlyProduct product, Action<IReadOnlyContent>? success, Action<Error>? failure);
}
