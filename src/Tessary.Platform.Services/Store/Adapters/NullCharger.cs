using Tessary.Platform.Logging;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Adapters;

/// <summary>Stands in where the game has no charger: it takes every price for paid.</summary>
sealed class NullCharger(IPlatformLogger logger) : ICharger
{
    public bool SpendCurrencies(IReadOnlyDictionary<string, long> currencies, string reason)
    {
        foreach ((string type, long amount) in currencies)
            logger.LogInfo($"NullCharger: spending currency {type} (amount: {amount})");
        return true;
    }

    public bool HasEnoughCurrency(IReadOnlyDictionary<string, long> currencies) => true;
}
