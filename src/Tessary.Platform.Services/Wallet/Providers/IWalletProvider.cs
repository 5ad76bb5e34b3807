/*
 * Sits between the wallet's front and its cache and service. Methods that return a value answer at
 * once, while those with callbacks report through them and accept null for a callback that nobody
 * needs. Initialize has to succeed before Wallet lets any other operation through.
 */
using WalletConfig = Tessary.Platform.Wallet.API.Models.WalletConfig;

namespace Tessary.Platform.Wallet.Providers;

/// <summary>Carries out what <see cref="IWallet"/> offers, once it is sure that the wallet has started.</summary>
interface IWalletProvider
{
    /// <param name="onSuccess">Takes the first balance. The configuration beside it is always null.</param>
    void Initialize(Action<IWalletBalance, WalletConfig?>? onSuccess, Action<WalletError>? onFailure);

    (IWalletBalance? Balance, WalletError? Error) GetWalletBalance();

    /// <summary>
    /// Wallet has already turned away equal currency types before it calls this.
    /// </summary>
    void ConvertFunds(
        string sourceCurrencyType, string destinationCurrencyType, long destinationAmount, string? reason,
        Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure, WalletUpdatePolicy updatePolicy);

    IReadOnlyCollection<string> GetCurrencyTypes();

    ICurrencyConversionChart GetConversionRates();

    (IReadOnlyDictionary<string, long>? Costs, WalletError? Error) GetConversionCosts(string destinationCurrencyType, long destinationAmount);

    /// <summary>
    /// Gives the rates as a flat list, unlike GetConversionRates; Wallet files them into a chart
    /// itself.
    /// </summary>
    void RequestCurrencyRates(Action<List<ICurrencyConversionRate>>? onSuccess, Action<WalletError>? onFailure);

    void RequestWalletBalance(Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure);

    (IWalletBalance? Balance, WalletError? Error) AddFunds(TransactionParams transactionParams);

    void DeductFunds(
        TransactionParams transactionParams, Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure, WalletUpdatePolicy updatePolicy);
}
