namespace Tessary.Platform.Wallet.Cache;

/// <summary>The cache for those who change it. Its observers hear of each change, except that of <see cref="SetCurrencies"/>.</summary>
interface IWalletCache : IReadOnlyWalletCache, Shared.IObservable<IWalletCache>
{
    IDictionary<string, IWalletCurrency> Currencies { get; set; }
    new ICurrencyConversionChart Conversions { get; set; }

    /// <summary>Adds the currencies that are new, and leaves the amounts of the others alone.</summary>
    void SetCurrencies(IWalletCurrency[]? currencies);

    /// <summary>False, with nothing changed, if the balance is too small.</summary>
    bool SpendCurrency(string type, long amount);

    void EarnCurrency(string type, long amount);
}
