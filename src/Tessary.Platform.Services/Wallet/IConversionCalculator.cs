namespace Tessary.Platform.Wallet;

/// <summary>Prices conversions. Prices and results both round up, and both throw where there is no rate.</summary>
interface IConversionCalculator
{
    long GetConversionResult(string source, string destination, long sourceAmount);

    bool CanConvertCurrency(string source, string destination);

    long GetPriceForAmount(string source, string destination, long destinationAmount);
}
