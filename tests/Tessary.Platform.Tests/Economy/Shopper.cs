using Tessary.Platform.Shared.Economy;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Wallet;
using Tessary.Platform.Wallet.Adapters;
using Tessary.Platform.Wallet.Cache;

namespace Tessary.Platform.Tests.Economy;

/// <summary>The game's side of the store: it grants into the wallet, answers the hooks, and has the wallet convert out of gems.</summary>
sealed class Shopper(Func<IWallet> wallet, Action<string> note)
    : IContentGiver, IConversionConfirmationHook, ICallIapToAcquireCurrencyHook, ICurrencyConverter
{
    public bool AcceptsConversions { get; set; } = true;

    /// <summary>The product that he buys when he is short, or null if he declines.</summary>
    public string? TopUp { get; set; }

    /// <summary>Runs whenever he is granted or asked something, so that a test can have that throw.</summary>
    public Action? Meanwhile { get; set; }

    /// <summary>How a hook gives its answer: at once, unless a test says otherwise.</summary>
    public Action<Action> Answering { get; set; } = answer => answer();

    ICurrencyConverter FromGems
    {
        get
        {
            var parts = (Tessary.Platform.Wallet.Client.Internal.Wallet)wallet();
            return new CurrencyConverter((IWalletCache)parts.WalletCache, parts.WalletProvider, "gems");
        }
    }

    public static string Text(IReadOnlyContent content) =>
        string.Join(' ', [.. content.Items?.Select(item => item.ItemInfoId) ?? [], Text(content.Currencies)]).Trim();

    public static string Text(IEnumerable<KeyValuePair<string, long>>? amounts) =>
        string.Join(' ', amounts?.Select(amount => $"{amount.Key}={amount.Value}") ?? []);

    public void Give(IReadOnlyContent content)
    {
        Meanwhile?.Invoke();
        note($"granted {Text(content)}");
        if (content.Currencies is { } currencies)
            wallet().AddFunds(new("store", currencies), _ => { }, error => Assert.Fail(error.ToString()));
    }

    public void ConversionConfirmationHook(ConversionPair[] currenciesToBeConverted, Action accept, Action reject)
    {
        Meanwhile?.Invoke();
        note($"asked to convert {string.Join(", ", currenciesToBeConverted)}");
        Answering(() =>
        {
            (AcceptsConversions ? accept : reject)();
            reject();   // a second answer must not count
        });
    }

    public void CallIapToAcquireCurrencyHook(IReadOnlyDictionary<string, long> missingCurrencies, Action<string> success, Action<Error> failure)
    {
        note($"asked to top up {Text(missingCurrencies)}");
        if (TopUp is null)
            failure(new("No", "Not today"));
        else
            Answering(() => success(TopUp));
    }

    public bool ExistsConversionsTo(string[] currencies) => FromGems.ExistsConversionsTo(currencies);

    public IReadOnlyDictionary<string, long> MissingCurrencies(IReadOnlyDictionary<string, long> expectedCurrencies) =>
        FromGems.MissingCurrencies(expectedCurrencies);

    public ConversionPair[] GetConversionPairs(IReadOnlyDictionary<string, long> amounts) => FromGems.GetConversionPairs(amounts);

    public IReadOnlyDictionary<string, long> GetConversionCosts(IReadOnlyDictionary<string, long> amounts) => FromGems.GetConversionCosts(amounts);

    public void ConvertCurrencies(ConversionPair[] currenciesToBeConverted, Action? onSuccess) =>
        FromGems.ConvertCurrencies(currenciesToBeConverted, onSuccess);
}
