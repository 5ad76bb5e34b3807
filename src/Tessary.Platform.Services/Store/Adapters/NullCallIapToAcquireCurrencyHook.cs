using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Adapters;

/// <summary>Stands in where the game offers no top-up: it declines.</summary>
sealed class NullCallIapToAcquireCurrencyHook : ICallIapToAcquireCurrencyHook
{
    public void CallIapToAcquireCurrencyHook(IReadOnlyDictionary<string, long> missingCurrencies, Action<string> success, Action<Error> failure) =>
        failure(new("NotImplemented", "Not implemented"));
}
