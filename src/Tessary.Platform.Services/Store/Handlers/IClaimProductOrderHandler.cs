using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <summary>The request that claims a paid order.</summary>
interface IClaimProductOrderHandler
{
    /// <summary>A content that the encoder can't take is a failure.</summary>
    void ClaimProductOrder(IReadOnlyIapOrder order, Action<Models.Content>? success, Action<Error>? failure);
}
