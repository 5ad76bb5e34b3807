/*
 * Builds each store route from a host, a port and a fixed path, paired with the HTTP method of
 * that request.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IServiceRouteProvider"/>
sealed record ServiceRouteProvider(string Host, string Port = ServiceRouteProvider.DefaultPort) : IServiceRouteProvider
{
    public const string DefaultPort = "443";

    /// <summary>
    /// Computed on each access, so the desktop layer and its settings must exist before a handler
    /// that reads this is constructed. The handler's provider then keeps the host of that moment.
    /// </summary>
    public static string DefaultHost => $"https://{DesktopLayer.Current.Settings.Hosts.Store}";

    public ServiceRoute CreateIntentToBuyRoute() => Route(HTTPMethod.Post, "/v1/purchase-intentions");
    public ServiceRoute GetStoreContentRoute() => Route(HTTPMethod.Get, "/v1/store-content");
    public ServiceRoute BuyProductRoute() => Route(HTTPMethod.Post, "/v1/products/buy");
    public ServiceRoute ClaimProductOrderRoute() => Route(HTTPMethod.Put, "/v1/orders/iap/claim");
    public ServiceRoute GetPendingOrdersRoute() => Route(HTTPMethod.Get, "/v1/orders/pending");
    public ServiceRoute SubscribeRoute() => Route(HTTPMethod.Post, "/v1/subscriptions");
    public ServiceRoute RenewRoute() => Route(HTTPMethod.Post, "/v1/subscriptions/renew");
    public ServiceRoute CancelRoute() => Route(HTTPMethod.Put, "/v1/subscriptions/end");
    public ServiceRoute RestoreRoute() => Route(HTTPMethod.Put, "/v1/subscriptions/restore");

    /// <summary>
    /// Plain joining: host "h" with the default port gives "h:443". The host must therefore bring
    /// its scheme but no port or trailing slash, and each path must start with a slash.
    /// </summary>
    public string GetRoutePrefix() => $"{Host}:{Port}";

    ServiceRoute Route(HTTPMethod method, string path) => new(method, GetRoutePrefix() + path);
}
