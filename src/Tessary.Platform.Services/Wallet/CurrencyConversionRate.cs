namespace Tessary.Platform.Wallet;

/// <inheritdoc cref="ICurrencyConversionRate"/>
public sealed record CurrencyConversionRate(string SourceCurrency, string DestinationCurrency, float Ratio) : ICurrencyConversionRate;
