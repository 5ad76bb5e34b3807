using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <summary>The request by which testers get rich.</summary>
interface IWalletCheatsHandler
{
    void AddFunds(TransactionParams transactionParams, Action<Models.WalletBalance>? success, Action<Error>? failure);
}
