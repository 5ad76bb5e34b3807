namespace Tessary.Platform.Wallet.Analytics;

/// <summary>Reports how balances change. Pass "" where there is no reason: a null text loses the event.</summary>
interface IAnalyticsSender
{
    void EarnCurrency(string currency, long amount, long balance, string reason);

    void SpendCurrency(string currency, long amount, long balance, string reason);

    void ConvertCurrency(
        string source, string destination, long sourceAmount, long destinationAmount, long sourceBalance, long destinationBalance, string reason);

    void CurrenciesBalance(IReadOnlyDictionary<string, long> currencies);
}
