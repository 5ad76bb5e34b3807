namespace Tessary.Platform.Wallet;

/// <summary>One unit of the source is worth <see cref="Ratio"/> units of the destination.</summary>
public interface ICurrencyConversionRate
{
    string SourceCurrency { get; }
    string DestinationCurrency { get; }
    float Ratio { get; }
}
