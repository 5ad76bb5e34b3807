namespace Tessary.Platform.Wallet;

/// <inheritdoc cref="IWalletBalance"/>
public sealed record WalletBalance(IDictionary<string, IWalletCurrency> Currencies) : IWalletBalance;
