namespace Tessary.Platform.Wallet.Providers;

/// <summary>Adds funds for testers.</summary>
interface IWalletCheatsProvider
{
    /// <summary>Without the service, the balance that comes back holds only the currencies that were added to.</summary>
    void AddFunds(
        TransactionParams transactionParams, Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure, WalletUpdatePolicy updatePolicy);
}
