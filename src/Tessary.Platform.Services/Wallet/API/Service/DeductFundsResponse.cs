namespace Tessary.Platform.Wallet.API.Service;

/// <summary>The balance after a deduction.</summary>
sealed record DeductFundsResponse : BalanceResponse;
