using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Store.Client.Internal;

/// <summary>The way into the claim of an order.</summary>
sealed class ClaimProductOrderInternal(IClaimProductOrderProvider provider) : IClaimProductOrder
{
    public void ClaimProductOrder(IReadOnlyIapOrder order, Action<IReadOnlyContent>? success, Action<Error>? failure) =>
        provider.ClaimProductOrder(order, success, failure);
}
