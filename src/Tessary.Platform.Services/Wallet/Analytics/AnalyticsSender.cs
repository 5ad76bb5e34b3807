/*
 * Turns wallet changes into catalogue events and sends them through a shared EventSender. Each
 * method passes a factory instead of a finished event, so building the event is left to the
 * sender. Earning, spending and both sides of a conversion get their transaction from the same
 * helper.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Shared;
using Tessary.Platform.Threading;
using Events = Catalog.Modules.Wallet;

namespace Tessary.Platform.Wallet.Analytics;

/// <inheritdoc cref="IAnalyticsSender"/>
sealed class AnalyticsSender(IAnalytics analytics, IPlatformThreading threadDispatcher) : IAnalyticsSender
{
    readonly EventSender _events = new(analytics, threadDispatcher);

    /// <summary>
    /// The balance is the one after the change: CurrencyGiver reads it from the cache once the
    /// amount has been added.
    /// </summary>
    public void EarnCurrency(string currency, long amount, long balance, string reason) =>
        _events.Send(() => new Events.EarnCurrency { EarnTransaction = GetTransaction(currency, amount, balance, reason) });

    public void SpendCurrency(string currency, long amount, long balance, string reason) =>
        _events.Send(() => new Events.SpendCurrency { SpendTransaction = GetTransaction(currency, amount, balance, reason) });

    /// <summary>
    /// One event carries both sides, the source as spent and the destination as earned, under the
    /// same reason.
    /// </summary>
    public void ConvertCurrency(
        string source, string destination, long sourceAmount, long destinationAmount, long sourceBalance, long destinationBalance, string reason) =>
        _events.Send(() => new Events.ConvertCurrency
        {
            SpendTransaction = GetTransaction(source, sourceAmount, sourceBalance, reason),
            EarnTransaction = GetTransaction(destination, destinationAmount, destinationBalance, reason),
        });

    /// <summary>
    /// The dictionary is read inside the factory, so the event shows what it holds when the factory
    /// runs.
    /// </summary>
    public void CurrenciesBalance(IReadOnlyDictionary<string, long> currencies) =>
        _events.Send(() => new Events.CurrenciesBalance
        {
            Balances = { currencies.Select(held => new Events.WalletCurrency { CurrencyType = held.Key, Amount = held.Value }) },
        });

    /// <summary>
    /// The reason travels in the event's Kind field.
    /// </summary>
    static Events.Transaction GetTransaction(string currency, long amount, long balance, string reason) =>
        new() { CurrencyType = currency, Amount = amount, Balance = balance, Kind = reason };
}
