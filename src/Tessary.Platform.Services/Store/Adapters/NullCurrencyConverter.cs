/*
 * Answers every question about conversions with no or nothing, and needs no state for it.
 */
using Tessary.Platform.Shared.Economy;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Adapters;

/// <summary>Stands in where the game has no converter: it knows no conversions.</summary>
sealed class NullCurrencyConverter : ICurrencyConverter
{
    public bool ExistsConversionsTo(string[] currencies) => false;

    /// <summary>
    /// Empty whatever is expected, so a caller sees no shortfall.
    /// </summary>
    public IReadOnlyDictionary<string, long> MissingCurrencies(IReadOnlyDictionary<string, long> expectedCurrencies) =>
        new Dictionary<string, long>();

    public ConversionPair[] GetConversionPairs(IReadOnlyDictionary<string, long> amounts) => [];

    public IReadOnlyDictionary<string, long> GetConversionCosts(IReadOnlyDictionary<string, long> amounts) => new Dictionary<string, long>();

    /// <summary>
    /// Reports success at once, before returning, and ignores the pairs it was given.
    /// </summary>
    public void ConvertCurrencies(ConversionPair[] currenciesToBeConverted, Action? onSuccess) => onSuccess?.Invoke();
}
