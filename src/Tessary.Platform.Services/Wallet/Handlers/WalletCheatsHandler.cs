/*
 * Sends the request that adds funds on the service, and hands back the balance from the answer
 * once HandlerUtils has checked it.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Wallet.API.Service;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <inheritdoc cref="IWalletCheatsHandler"/>
sealed class WalletCheatsHandler(IPlatformNetworking networking) : IWalletCheatsHandler
{
    readonly IServiceRouteProvider _routes = new ServiceRouteProvider(ServiceRouteProvider.DefaultHost);

    public void AddFunds(TransactionParams transactionParams, Action<Models.WalletBalance>? success, Action<Error>? failure)
    {
        var request = new AddFundsRequest(transactionParams.Currencies, transactionParams.TransactionLocation);
        // A single attempt, because the request changes the balance: if only the answer were lost,
        // sending it again could add the funds twice.
        new ServiceCall<AddFundsResponse>(networking, _routes.AddFundsRoute(), request) { Options = ServiceCall.SingleAttempt }
            .Fetch(HandlerUtils.Balance, success, failure);
    }
}
