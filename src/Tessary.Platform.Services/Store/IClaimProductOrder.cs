using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>The claim of an order that was paid with real money.</summary>
interface IClaimProductOrder
{
    void ClaimProductOrder(IReadOnlyIapOrder order, Action<IReadOnlyContent>? success, Action<Error>? failure);
}
