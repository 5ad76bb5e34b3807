namespace Tessary.Platform.Wallet.API.Service;

/// <summary>The balance as it is.</summary>
sealed record GetWalletBalanceResponse : BalanceResponse;
