using Tessary.Platform.Wallet.Analytics;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Wallet.Adapters;

/// <summary>Grants currencies into the cache. It throws on an unknown type or a negative amount, and what came before stays granted.</summary>
sealed class CurrencyGiver(IWalletCache cache, IAnalyticsSender analyticsSender) : ICurrencyGiver
{
    public void Give(params IReadOnlyCurrency[] currencies) => Give("", currencies);

    public void Give(string? reason, params IReadOnlyCurrency[] currencies)
    {
        foreach (IReadOnlyCurrency currency in currencies)
        {
            cache.EarnCurrency(currency.Type, currency.Amount);
            analyticsSender.EarnCurrency(currency.Type, currency.Amount, cache.Currency(currency.Type), reason ?? "");
        }
    }
}
