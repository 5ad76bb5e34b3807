/*
 * Separates the wallet's logic from the network: answers arrive as the service's models, not as
 * the wallet's entities, and failures as a plain Error that the caller must translate.
 */
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <summary>The wallet's requests. What reaches a callback for success is complete enough for the encoder.</summary>
interface IWalletHandler
{
    void Initialize(Action<Models.WalletInitializationData>? onSuccess, Action<Error>? onFailure);

    void GetWalletBalance(Action<Models.WalletBalance>? onSuccess, Action<Error>? onFailure);

    /// <summary>
    /// The amount counts units of the destination, so it is what the player gets, not what is paid.
    /// </summary>
    void ConvertFunds(
        string source, string destination, long destinationAmount, string? reason, Action<Models.WalletBalance>? onSuccess, Action<Error>? onFailure);

    void GetConversionRates(Action<List<Models.WalletConversionDefinition>>? onSuccess, Action<Error>? onFailure);

    void DeductFunds(TransactionParams transactionParams, Action<Models.WalletBalance>? success, Action<Error>? failure);
}
