/*
 * Creates, renews, ends and restores subscriptions by direct requests to the service. Each method
 * pairs a route with its request body, has Call build the request, and sends it with Tell, so
 * success carries no value.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IStoreCheatsHandler"/>
sealed class StoreCheatsHandler(IPlatformNetworking networking) : IStoreCheatsHandler
{
    readonly ServiceRouteProvider _routes = new(ServiceRouteProvider.DefaultHost);

    /// <summary>
    /// Starts from a SKU, as no transaction exists yet; the other three operations name an existing
    /// one by its transaction id.
    /// </summary>
    public void Subscribe(string sku, Action? success, Action<Error>? failure) =>
        Call(_routes.SubscribeRoute(), new CreateSubscriptionRequest(sku)).Tell(success, failure);

    public void RenewSubscription(string transactionID, Action? success, Action<Error>? failure) =>
        Call(_routes.RenewRoute(), new RenewSubscriptionRequest(transactionID)).Tell(success, failure);

    public void EndSubscription(string transactionID, Action? success, Action<Error>? failure) =>
        Call(_routes.CancelRoute(), new EndSubscriptionRequest(transactionID)).Tell(success, failure);

    public void RestoreSubscription(string transactionID, Action? success, Action<Error>? failure) =>
        Call(_routes.RestoreRoute(), new RestoreSubscriptionRequest(transactionID)).Tell(success, failure);

    /// <summary>
    /// The body is typed as object so that one helper serves all four request types and gives them
    /// the same networking options.
    /// </summary>
    ServiceCall<Empty> Call(ServiceRoute route, object body) => new(networking, route, body) { Options = PlatformNetworkingOptions.Default };
}
