namespace Tessary.Platform.Wallet.API.Service;

/// <summary>The balance after a conversion.</summary>
sealed record ConvertFundsResponse : BalanceResponse;
