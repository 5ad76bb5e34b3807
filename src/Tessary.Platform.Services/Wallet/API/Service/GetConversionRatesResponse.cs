using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Service;

/// <summary>The rates as they are.</summary>
sealed record GetConversionRatesResponse([property: JsonPropertyName("conversionRates")] Models.WalletConversionDefinition[]? ConversionRates);
