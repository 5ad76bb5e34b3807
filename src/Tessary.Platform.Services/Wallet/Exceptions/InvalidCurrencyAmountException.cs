namespace Tessary.Platform.Wallet.Exceptions;

/// <summary>An amount is negative.</summary>
public sealed class InvalidCurrencyAmountException(long amount) : ArgumentException($"Currency amount {amount} is invalid.");
