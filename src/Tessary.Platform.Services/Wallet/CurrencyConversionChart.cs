/*
 * Turns a flat list of rates into lists by source currency, so that a conversion can be looked up
 * in either direction. The other constructor takes such a map as it stands and adds no inverses.
 */
namespace Tessary.Platform.Wallet;

/// <inheritdoc cref="ICurrencyConversionChart"/>
public sealed class CurrencyConversionChart(IReadOnlyDictionary<string, IReadOnlyList<ICurrencyConversionRate>> rates) : ICurrencyConversionChart
{
    /// <summary>Files each rate, and its inverse, under its source.</summary>
    public CurrencyConversionChart(IEnumerable<ICurrencyConversionRate> rates) : this(WithInverses(rates)) { }

    public IReadOnlyDictionary<string, IReadOnlyList<ICurrencyConversionRate>> Rates { get; } = rates;

    static OrderedDictionary<string, IReadOnlyList<ICurrencyConversionRate>> WithInverses(IEnumerable<ICurrencyConversionRate> rates)
    {
        OrderedDictionary<string, IReadOnlyList<ICurrencyConversionRate>> chart = [];
        foreach (ICurrencyConversionRate rate in rates)
        {
            (string source, string destination) = (rate.SourceCurrency, rate.DestinationCurrency);
            // A currency whose only rate is to itself still gets an empty list.
            chart.TryAdd(source, []);
            if (source == destination)
                continue;
            chart.TryAdd(destination, []);
            // Appending keeps the given order, on which the precedence of earlier rates rests. A
            // gem to coin rate of 100 files 100 under gem and about 0.01 under coin.
            chart[source] = [.. chart[source], new CurrencyConversionRate(source, destination, rate.Ratio)];
            chart[destination] = [.. chart[destination], new CurrencyConversionRate(destination, source, 1f / rate.Ratio)];
        }
        return chart;
    }
}
