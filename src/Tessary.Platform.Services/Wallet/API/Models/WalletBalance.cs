using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Models;

/// <summary>All of a player's currencies, as the service sends them.</summary>
sealed record WalletBalance([property: JsonPropertyName("currencies")] OrderedDictionary<string, WalletCurrency>? Currencies);
