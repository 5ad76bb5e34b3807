namespace Tessary.Platform.Wallet.API.Models;

/// <summary>What a wallet starts with.</summary>
sealed record WalletInitializationData(WalletBalance WalletBalance, WalletConfig WalletConfig);
