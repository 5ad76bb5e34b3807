/*
 * Gives the wallet's handlers an HTTP method and address for each operation, so that they need not
 * know any path.
 */
using Tessary.Platform.Shared;

namespace Tessary.Platform.Wallet.Handlers;

/// <summary>The addresses of the wallet's service.</summary>
interface IServiceRouteProvider
{
    string Host { get; }
    string Port { get; }

    ServiceRoute GetWalletRoute();
    ServiceRoute GetConversionRatesRoute();
    ServiceRoute DeductFundsRoute();
    ServiceRoute ConvertFundsRoute();
    ServiceRoute InitializeRoute();
    ServiceRoute AddFundsRoute();
}
