namespace Tessary.Platform.Wallet;

/// <summary>The player's currencies. Whenever the service tells a balance, it replaces all that was changed here.</summary>
public interface IWallet
{
    void GetWalletBalance(Action<IWalletBalance> onSuccess, Action<WalletError> onFailure, bool useCacheIfAvailable = true);

    void GetConversionRates(Action<ICurrencyConversionChart> onSuccess, Action<WalletError> onFailure, bool useCacheIfAvailable = true);

    /// <summary>Adds to the cache alone, and both calls back and returns the outcome. Throws on a negative amount.</summary>
    (IWalletBalance? Balance, WalletError? Error) AddFunds(
        TransactionParams transactionParams, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure);

    /// <summary>Deducts from the cache at once. That stays so if the service then refuses: ask it for the balance.</summary>
    void DeductFunds(
        TransactionParams transactionParams, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure,
        WalletUpdatePolicy updatePolicy = WalletUpdatePolicy.SyncCacheWithService);

    /// <summary>What the amount would cost in each currency that converts into it directly. Throws if such a rate is 0.</summary>
    (IReadOnlyDictionary<string, long>? Costs, WalletError? Error) GetConversionCosts(string destinationCurrencyType, long destinationAmount);

    /// <summary>Buys an amount of one currency with another. Throws where there is no rate between the two.</summary>
    void ConvertFunds(
        string sourceCurrencyType, string destinationCurrencyType, long destinationAmount, string? reason,
        Action<IWalletBalance> onSuccess, Action<WalletError> onFailure, WalletUpdatePolicy updatePolicy = WalletUpdatePolicy.SyncCacheWithService);
}
