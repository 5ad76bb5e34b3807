/*
 * Works out what the player lacks, what that costs in the one source currency, and has the wallet
 * provider convert it. Shortfalls come from cached balances and prices from the calculator over
 * the same cache, while the conversion itself goes to the service, which then updates the cache.
 */
using Tessary.Platform.Shared.Economy;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Entities;
using Tessary.Platform.Wallet.Providers;

namespace Tessary.Platform.Wallet.Adapters;

/// <summary>Converts for the store through the wallet's service, always out of one currency. Without that source it offers nothing.</summary>
sealed class CurrencyConverter(IWalletCache cache, IWalletProvider walletProvider, string? currencyConversionSource = null) : ICurrencyConverter
{
    readonly ConversionCalculator _calculator = new(cache);
    readonly string _source = currencyConversionSource ?? "";

    /// <summary>
    /// An empty array gives true as long as there is a source.
    /// </summary>
    public bool ExistsConversionsTo(string[] currencies) => _source != "" && currencies.All(type => _calculator.CanConvertCurrency(_source, type));

    /// <summary>
    /// Only shortfalls are listed: 100 expected with 30 held gives 70, while 30 expected with 30
    /// held is left out.
    /// </summary>
    public IReadOnlyDictionary<string, long> MissingCurrencies(IReadOnlyDictionary<string, long> expectedCurrencies) =>
        new OrderedDictionary<string, long>(expectedCurrencies
            .Where(expected => cache.Currency(expected.Key) < expected.Value)
            .Select(expected => KeyValuePair.Create(expected.Key, expected.Value - cache.Currency(expected.Key))));

    public ConversionPair[] GetConversionPairs(IReadOnlyDictionary<string, long> amounts) =>
    [
        .. GetConversionCosts(amounts).Select(cost => new ConversionPair(
            new Entities.Currency { Type = _source, Amount = cost.Value },
            new Entities.Currency { Type = cost.Key, Amount = amounts[cost.Key] })),
    ];

    /// <summary>The keys are the currencies that are wanted, the values amounts of the source.</summary>
    public IReadOnlyDictionary<string, long> GetConversionCosts(IReadOnlyDictionary<string, long> amounts) => new OrderedDictionary<string, long>(
        amounts.Select(wanted => KeyValuePair.Create(wanted.Key, _calculator.GetPriceForAmount(_source, wanted.Key, wanted.Value))));

    public void ConvertCurrencies(ConversionPair[] currenciesToBeConverted, Action? onSuccess)
    {
        // Counts the answers still to come. With three pairs, onSuccess runs at the third success;
        // if one fails, the count stays above zero and onSuccess isn't called, though the others
        // stay converted.
        int open = currenciesToBeConverted.Length;
        // With no pairs no answer will come to bring the count down, so success is reported at
        // once.
        if (open == 0)
            onSuccess?.Invoke();

        foreach ((IReadOnlyCurrency source, IReadOnlyCurrency target) in currenciesToBeConverted)
        {
            // Only the wanted amount is sent. The source amount in the pair is an estimate from
            // the cache, and the service sets the price itself.
            walletProvider.ConvertFunds(
                source.Type, target.Type, target.Amount, AnalyticsPlacement.AdapterCurrencyConversion.Value,
                Converted, onFailure: null, WalletUpdatePolicy.SyncCacheWithService);
        }

        void Converted(IWalletBalance balance)
        {
            if (--open == 0)
                onSuccess?.Invoke();
        }
    }
}
