using System.Text.Json.Serialization;

namespace Tessary.Platform.Wallet.API.Service;

/// <summary>The first balance, and a <see cref="Models.WalletConfig"/> that travels as JSON within a text.</summary>
sealed record InitializeResponse([property: JsonPropertyName("walletConfigJson")] string? WalletConfigJson) : BalanceResponse;
