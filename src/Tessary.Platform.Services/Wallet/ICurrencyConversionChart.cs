namespace Tessary.Platform.Wallet;

/// <summary>All rates by their source. Of two for the same pair, the earlier one counts.</summary>
public interface ICurrencyConversionChart
{
    IReadOnlyDictionary<string, IReadOnlyList<ICurrencyConversionRate>> Rates { get; }
}
