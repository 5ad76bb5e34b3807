using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>The payment in a purchase for real money. While one is under way, others are refused.</summary>
interface IPurchaseIap
{
    event Action<bool>? OnIapPendingInSessionChanged;

    bool IsIapPendingInSession { get; }

    void BuyProduct(IReadOnlyProduct product, AnalyticsPlacement? placement, Action<IapOrder>? success, Action<Error>? failure);
}
