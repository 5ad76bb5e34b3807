/*
 * Supplies the HTTP method and address for each kind of store request, so that a handler given
 * this interface needn't know the host or the paths.
 */
using Tessary.Platform.Shared;

namespace Tessary.Platform.Store.Handlers;

/// <summary>The addresses of the store's service.</summary>
interface IServiceRouteProvider
{
    string Host { get; }
    string Port { get; }

    ServiceRoute CreateIntentToBuyRoute();
    ServiceRoute GetStoreContentRoute();
    ServiceRoute BuyProductRoute();
    ServiceRoute ClaimProductOrderRoute();
    ServiceRoute GetPendingOrdersRoute();
    ServiceRoute SubscribeRoute();
    ServiceRoute RenewRoute();
    ServiceRoute CancelRoute();
    ServiceRoute RestoreRoute();
}
