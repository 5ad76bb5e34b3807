using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Service;

/// <summary>An answer that tells the whole balance.</summary>
abstract record BalanceResponse
{
    [JsonPropertyName("walletBalance")]
    public Models.WalletBalance? WalletBalance { get; init; }
}
