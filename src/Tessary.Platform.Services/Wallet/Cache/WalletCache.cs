/*
 * Keeps the player's amounts in a map by currency type, beside the chart of rates by which they
 * convert. Reads and changes of one currency go through Entry, which throws for an unknown type.
 * Observers are told after Currencies or Conversions is replaced and after an amount is spent or
 * earned, but not by SetCurrencies.
 */
using Tessary.Platform.Shared;
using Tessary.Platform.Wallet.Exceptions;

namespace Tessary.Platform.Wallet.Cache;

/// <summary>Balances and rates in memory. It works on the very map and set that it is given.</summary>
sealed class WalletCache(
    IDictionary<string, IWalletCurrency> currencies, HashSet<string> currencyTypes, IEnumerable<ICurrencyConversionRate> conversions)
    : Observable<IWalletCache>, IWalletCache
{
    public WalletCache() : this(new OrderedDictionary<string, IWalletCurrency>()) { }

    public WalletCache(IDictionary<string, IWalletCurrency> currencies) : this(currencies, [], []) { }

    /// <summary>
    /// The initial value goes straight to the backing field, so observers hear only of later
    /// replacements.
    /// </summary>
    public IDictionary<string, IWalletCurrency> Currencies
    {
        get;
        set
        {
            field = value;
            Notify();
        }
    } = currencies;

    public ICurrencyConversionChart Conversions
    {
        get;
        set
        {
            field = value;
            Notify();
        }
    } = new CurrencyConversionChart(conversions);

    public long Currency(string type) => Entry(type).Amount;

    public bool CanSpendCurrency(string type, long amount) =>
        amount < 0 ? throw new InvalidCurrencyAmountException(amount) : Currency(type) >= amount;

    public bool IsInDebt(string type) => Currency(type) < 0;

    public IReadOnlyCollection<string> GetCurrencyTypes() => currencyTypes;

    public void SetCurrencies(IWalletCurrency[]? currencies)
    {
        currencyTypes.Clear();
        foreach (IWalletCurrency currency in currencies ?? [])
        {
            currencyTypes.Add(currency.Type);
            // A type that the map already holds keeps its entry and its amount; null as the whole
            // array just empties the set of types.
            Currencies.TryAdd(currency.Type, currency);
        }
    }

    public bool SpendCurrency(string type, long amount)
    {
        IWalletCurrency currency = Entry(type);
        if (amount < 0)
            throw new InvalidOperationException("Cannot spend negative amount of currency");
        // Spending the exact balance passes: 5 of 5 leaves 0, while 6 of 5 returns false and
        // changes nothing.
        if (currency.Amount < amount)
            return false;
        currency.Amount -= amount;
        Notify();
        return true;
    }

    public void EarnCurrency(string type, long amount)
    {
        IWalletCurrency currency = Entry(type);
        if (amount < 0)
            throw new InvalidOperationException("Cannot earn negative amount of currency");
        currency.Amount = unchecked(currency.Amount + amount);
        Notify();
    }

    IWalletCurrency Entry(string type) =>
        Currencies.TryGetValue(type, out IWalletCurrency? currency) ? currency : throw new NonExistingCurrencyException(type);
}
