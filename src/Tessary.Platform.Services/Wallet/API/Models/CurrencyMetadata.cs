using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Models;

/// <summary>The notes beside a currency, as the service sends them.</summary>
sealed record CurrencyMetadata([property: JsonPropertyName("propertyMap")] OrderedDictionary<string, string>? PropertyMap);
