using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Models;

/// <summary>How the service is set up for this game.</summary>
sealed record WalletConfig(
    [property: JsonPropertyName("currencyTypes")] OrderedDictionary<string, WalletCurrency>? CurrencyTypes,
    [property: JsonPropertyName("conversionRates")] WalletConversionDefinition[]? ConversionRates);
