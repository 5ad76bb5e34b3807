namespace Tessary.Platform.Wallet;

/// <summary>The kinds of <see cref="WalletError"/>.</summary>
public enum WalletErrorType
{
    UnknownCurrencyType,
    InvalidCurrencyAmount,

    /// <summary>The wallet hasn't started yet, or its start or the login has failed.</summary>
    NotInitialized,

    InsufficientFunds,
    UnknownConversionRate,

    /// <summary>The service refused, or gave no answer that can be used.</summary>
    ServiceError,
}
