namespace Tessary.Platform.Store.Entities;

/// <summary>Takes the price of a purchase from the player.</summary>
public interface ICharger
{
    /// <summary>Spends all of the amounts, or none and returns false.</summary>
    bool SpendCurrencies(IReadOnlyDictionary<string, long> currencies, string reason);

    bool HasEnoughCurrency(IReadOnlyDictionary<string, long> currencies);
}
