using Tessary.Platform.Store.Entities;
using Tessary.Platform.Wallet.Analytics;
using Tessary.Platform.Wallet.Cache;

namespace Tessary.Platform.Wallet.Adapters;

/// <summary>Pays the store's prices from the cache. The wallet's service isn't told: the store's own request does the real charging.</summary>
sealed class CurrencyCharger(IWalletCache cache, IAnalyticsSender analyticsSender) : ICharger
{
    public bool SpendCurrencies(IReadOnlyDictionary<string, long> currencies, string reason)
    {
        if (!HasEnoughCurrency(currencies))
            return false;
        foreach ((string type, long amount) in currencies)
        {
            cache.SpendCurrency(type, amount);
            analyticsSender.SpendCurrency(type, amount, cache.Currency(type), reason ?? "");
        }
        return true;
    }

    public bool HasEnoughCurrency(IReadOnlyDictionary<string, long> currencies) =>
        currencies.All(price => cache.CanSpendCurrency(price.Key, price.Value));
}
