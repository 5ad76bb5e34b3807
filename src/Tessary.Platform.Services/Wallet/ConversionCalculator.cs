using Tessary.Platform.Wallet.Cache;

namespace Tessary.Platform.Wallet;

/// <summary>Prices conversions by the rates that the cache holds at that moment.</summary>
sealed class ConversionCalculator(IWalletCache cache) : IConversionCalculator
{
    public static InvalidOperationException NoRate(string source, string destination) =>
        new($"Cannot convert from currency '{source}' to currency '{destination}'");

    /// <summary>This divides by the inverse rate, which is a float: at 100 coins for a gem, 3 gems give 301.</summary>
    public long GetConversionResult(string source, string destination, long sourceAmount) =>
        CanConvertCurrency(source, destination) ? GetPriceForAmount(destination, source, sourceAmount) : throw NoRate(source, destination);

    public bool CanConvertCurrency(string source, string destination) => UsableRate(source, destination) is not null;

    public long GetPriceForAmount(string source, string destination, long destinationAmount)
    {
        double ratio = UsableRate(source, destination)?.Ratio ?? throw NoRate(source, destination);
        return checked((long)Math.Ceiling(destinationAmount / ratio));
    }

    ICurrencyConversionRate? UsableRate(string source, string destination) => cache.Conversions.Rates.GetValueOrDefault(source)
        ?.FirstOrDefault(rate => rate.SourceCurrency == source && rate.DestinationCurrency == destination && rate.Ratio != 0);
}
