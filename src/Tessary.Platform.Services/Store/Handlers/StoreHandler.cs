/*
 * Requests the pending orders and the catalogue over routes that are passed in. Orders reach the
 * caller as entities, but the catalogue is handed on as the service's model.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;
using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IStoreHandler"/>
sealed class StoreHandler(IPlatformNetworking networking, IStoreEncoder encoder, IServiceRouteProvider routes) : IStoreHandler
{
    public void RequestPendingOrders(Action<PendingOrders>? success, Action<Error>? failure) =>
        new ServiceCall<GetPendingOrdersResponse>(networking, routes.GetPendingOrdersRoute())
            .Ask(answer => encoder.ToEntity(ServiceCall.Required(answer.Orders)), success, failure);

    /// <summary>
    /// Encoding is only a test here, so a caller that wants entities must encode the model itself.
    /// </summary>
    public void RequestStoreContent(Action<Models.StoreContent>? success, Action<Error>? failure) =>
        new ServiceCall<GetStoreContentResponse>(networking, routes.GetStoreContentRoute())
            .Ask(answer => ServiceCall.Encodable(ServiceCall.Required(answer.StoreContent), encoder.ToEntity), success, failure);
}
