namespace Tessary.Platform.Wallet.API.Service;

/// <summary>The balance after an addition.</summary>
sealed record AddFundsResponse : BalanceResponse;
