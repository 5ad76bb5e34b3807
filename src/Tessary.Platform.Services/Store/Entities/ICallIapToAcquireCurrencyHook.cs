namespace Tessary.Platform.Store.Entities;

/// <summary>Chooses a product for real money that brings the currencies which a purchase lacks. The first answer counts.</summary>
public interface ICallIapToAcquireCurrencyHook
{
    /// <param name="success">Takes the id of that product.</param>
    void CallIapToAcquireCurrencyHook(IReadOnlyDictionary<string, long> missingCurrencies, Action<string> success, Action<Error> failure);
}
