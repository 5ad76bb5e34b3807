using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>A purchase at the price as it stands: payment, grant and the service's word.</summary>
interface IPurchase
{
    void Buy(string productId, AnalyticsPlacement? placement, Action<IReadOnlyContent>? success, Action<Error>? failure);
}
