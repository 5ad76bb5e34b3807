namespace Tessary.Platform.Wallet.Exceptions;

/// <summary>The wallet holds no currency of this type.</summary>
public sealed class NonExistingCurrencyException(string type) : KeyNotFoundException($"Currency type {type} does not exist.");
