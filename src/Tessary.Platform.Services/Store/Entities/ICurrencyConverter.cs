using Tessary.Platform.Shared.Economy;

namespace Tessary.Platform.Store.Entities;

/// <summary>Makes up for a currency that the player is short of with another.</summary>
public interface ICurrencyConverter
{
    bool ExistsConversionsTo(string[] currencies);

    /// <summary>By how much the player is short, for each currency that doesn't suffice.</summary>
    IReadOnlyDictionary<string, long> MissingCurrencies(IReadOnlyDictionary<string, long> expectedCurrencies);

    /// <summary>The conversions that would yield the amounts. The store takes the sum of their sources for the cost.</summary>
    ConversionPair[] GetConversionPairs(IReadOnlyDictionary<string, long> amounts);

    /// <summary>What those conversions cost. The store reads it only where there are no pairs, and then as currencies to spend.</summary>
    IReadOnlyDictionary<string, long> GetConversionCosts(IReadOnlyDictionary<string, long> amounts);

    /// <summary>Calls back when all are done, and never if one fails. The store waits a minute.</summary>
    void ConvertCurrencies(ConversionPair[] currenciesToBeConverted, Action? onSuccess);
}
