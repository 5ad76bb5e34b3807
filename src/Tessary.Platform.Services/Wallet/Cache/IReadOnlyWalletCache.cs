using Tessary.Platform.Wallet.Exceptions;

namespace Tessary.Platform.Wallet.Cache;

/// <summary>Balances and rates as they were last known. Asking for an unknown type throws a <see cref="NonExistingCurrencyException"/>.</summary>
interface IReadOnlyWalletCache
{
    ICurrencyConversionChart Conversions { get; }

    long Currency(string type);

    /// <exception cref="InvalidCurrencyAmountException">The amount is negative.</exception>
    bool CanSpendCurrency(string type, long amount);

    bool IsInDebt(string type);

    /// <summary>Only those that <see cref="IWalletCache.SetCurrencies"/> was last given.</summary>
    IReadOnlyCollection<string> GetCurrencyTypes();
}
