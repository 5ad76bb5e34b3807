/*
 * Sends the claim for one paid order and hands on the answered content as the service's model, not
 * as an entity.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;
using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IClaimProductOrderHandler"/>
sealed class ClaimProductOrderHandler(IPlatformNetworking networking) : IClaimProductOrderHandler
{
    readonly ServiceRouteProvider _routes = new(ServiceRouteProvider.DefaultHost);

    public void ClaimProductOrder(IReadOnlyIapOrder order, Action<Models.Content>? success, Action<Error>? failure)
    {
        // The request names the order by its transaction and product ids; the SKU isn't sent.
        var request = new ClaimIapOrderRequest(order.TransactionId, order.ProductId);
        // The encoder serves only to test that the content can be encoded.
        new ServiceCall<ClaimIapOrderResponse>(networking, _routes.ClaimProductOrderRoute(), request)
            .Ask(answer => ServiceCall.Encodable(ServiceCall.Required(answer.Content), new StoreEncoder().ToEntity), success, failure);
    }
}
