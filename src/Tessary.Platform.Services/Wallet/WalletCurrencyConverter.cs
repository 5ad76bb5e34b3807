/*
 * Exchanges currencies within the cache, at prices from the calculator. Both conversions end in
 * Exchange, which spends and then earns.
 */
using Tessary.Platform.Wallet.Cache;

namespace Tessary.Platform.Wallet;

/// <inheritdoc cref="IWalletCurrencyConverter"/>
sealed class WalletCurrencyConverter(IWalletCache cache, IConversionCalculator calculator) : IWalletCurrencyConverter
{
    /// <summary>
    /// Fixes what is earned and calculates the cost.
    /// </summary>
    public bool ConvertTo(long destinationAmount, string source, string destination) =>
        Exchange(source, calculator.GetPriceForAmount(source, destination, destinationAmount), destination, destinationAmount);

    /// <summary>
    /// Fixes what is spent and calculates the yield.
    /// </summary>
    public bool ConvertFrom(long sourceAmount, string source, string destination) =>
        Exchange(source, sourceAmount, destination, calculator.GetConversionResult(source, destination, sourceAmount));

    bool Exchange(string source, long spent, string destination, long earned)
    {
        _ = cache.Currency(destination);   // an unknown one must throw before anything is spent
        // False leaves both balances as they were, since nothing has been earned yet.
        if (!cache.SpendCurrency(source, spent))
            return false;
        cache.EarnCurrency(destination, earned);
        return true;
    }
}
