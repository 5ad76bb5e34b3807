using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Store.Client.Internal;

/// <summary>The way into a payment with real money.</summary>
sealed class PurchaseIapInternal(IPurchaseIapProvider provider) : IPurchaseIap
{
    public event Action<bool>? OnIapPendingInSessionChanged
    {
        add => provider.OnIapPendingInSessionChanged += value;
        remove => provider.OnIapPendingInSessionChanged -= value;
    }

    public bool IsIapPendingInSession => provider.IsIapPendingInSession;

    public void BuyProduct(IReadOnlyProduct product, AnalyticsPlacement? placement, Action<IapOrder>? success, Action<Error>? failure) =>
        provider.BuyProduct(product, placement, success, failure);
}
