/*
 * Builds the wallet's routes from one host and port, with the version and path fixed here beside
 * the HTTP method.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;

namespace Tessary.Platform.Wallet.Handlers;

/// <inheritdoc cref="IServiceRouteProvider"/>
sealed record ServiceRouteProvider(string Host, string Port = ServiceRouteProvider.DefaultPort) : IServiceRouteProvider
{
    public const string DefaultPort = "443";

    /// <summary>
    /// Read from the desktop settings at each use, so these must be ready before a handler is
    /// created, as handlers take the host then and keep it.
    /// </summary>
    public static string DefaultHost => $"https://{DesktopLayer.Current.Settings.Hosts.Wallet}";

    public ServiceRoute GetWalletRoute() => Route(HTTPMethod.Get, "/v1/wallet");
    public ServiceRoute GetConversionRatesRoute() => Route(HTTPMethod.Get, "/v1/wallet/conversions");
    public ServiceRoute DeductFundsRoute() => Route(HTTPMethod.Post, "/v1/wallet/deduct");
    public ServiceRoute ConvertFundsRoute() => Route(HTTPMethod.Post, "/v1/wallet/convert");
    public ServiceRoute InitializeRoute() => Route(HTTPMethod.Get, "/v1/wallet/init");
    public ServiceRoute AddFundsRoute() => Route(HTTPMethod.Post, "/v1/wallet/add");

    /// <summary>
    /// The host must already bring its scheme, since only the colon, port and path are added.
    /// </summary>
    ServiceRoute Route(HTTPMethod method, string path) => new(method, $"{Host}:{Port}{path}");
}
