using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Providers;

/// <summary>Prices as the adapters take them.</summary>
static class PriceExtensions
{
    /// <summary>A price that names no currencies costs nothing.</summary>
    public static IReadOnlyDictionary<string, long> CurrenciesOrNone(this IReadOnlyPrice price) => price.Currencies ?? new Dictionary<string, long>();
}
