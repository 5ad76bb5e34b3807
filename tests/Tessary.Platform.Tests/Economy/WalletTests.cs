/*
 * These tests pin down how the wallet keeps its local cache and the wallet service in step.
 * Operations check and change the cache first; under SyncCacheWithService a request follows, and
 * the balance in its answer replaces the cached one, while CacheOnly stops at the cache. Outcome
 * turns the success and failure callbacks into one text, Purse shows the cache, and Happened lists
 * the requests and events in order. Comparing the three shows whether an operation was refused
 * locally, refused by the service or carried out.
 */
using Tessary.Platform.Shared.Economy;
using Tessary.Platform.Wallet;
using Tessary.Platform.Wallet.Adapters;
using Tessary.Platform.Wallet.Analytics;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Entities;
using Tessary.Platform.Wallet.Exceptions;

namespace Tessary.Platform.Tests.Economy;

public sealed class WalletTests : EconomyTest
{
    /// <summary>
    /// The balance right after opening, in the format of Purse.
    /// </summary>
    const string Untouched = "coins=100 gems=10 shells=8 pearls=0";
    const string DeductRoute = "POST wallet.test/v1/wallet/deduct";

    /// <summary>
    /// The common shape of wallet calls, which lets Outcome run any of them.
    /// </summary>
    delegate void Operation(Action<IWalletBalance> success, Action<WalletError> failure);

    [Fact]
    public void A_deduction_leaves_the_cache_at_once_and_the_services_balance_wins_afterwards()
    {
        Open();
        Wallet.AddFunds(Amounts("gems", 5), _ => { }, Fail);
        string? meanwhile = null;

        string outcome = Outcome((success, failure) =>
        {
            Wallet.DeductFunds(Amounts("coins", 100, "toll"), success, failure);
            // Read before the answer can arrive, so it shows the cache as the deduction alone has
            // left it.
            meanwhile = Purse;
        });

        // AddFunds raised the gems from 10 to 15 in the cache only. The service never heard of it,
        // so its answer to the deduction puts them back to 10.
        Assert.Equal(("coins=0 gems=15 shells=8 pearls=0", "coins=0 gems=10 shells=8 pearls=0"), (meanwhile, outcome));
        Assert.Equal(["""POST /v1/wallet/deduct {"currencies":{"coins":100},"reason":"toll"}""", "SpendCurrency"], Happened);
        Assert.Equal(outcome, Purse);
    }

    [Fact]
    public void Requests_that_move_money_are_never_repeated_and_a_refused_deduction_stays_until_the_next_balance()
    {
        Build(WithEvents().WithNetworkingOptions(new(0, 0, 3)).WithWallet(new(null)).WithStore(new()));
        AwaitOpening();
        // All POST routes of the wallet fail from here on, while GET still works for the final
        // balance.
        Shop.Break("POST wallet.test", new(503));
        var wallet = (Tessary.Platform.Wallet.Client.Internal.Wallet)Wallet;

        Assert.Equal(
            "ServiceError: failed deducting funds: ProtocolError",
            Outcome((success, failure) => Wallet.DeductFunds(Amounts("coins", 7), success, failure)));
        Assert.Equal("ServiceError: failed converting funds: ProtocolError", Convert("gems", "coins", 100));
        Assert.Equal("ServiceError: failed adding funds: ProtocolError", Outcome((success, failure) =>
            wallet.WalletCheatsProvider!.AddFunds(Amounts("pearls", 2), success, failure, WalletUpdatePolicy.SyncCacheWithService)));

        // Three operations left exactly three requests, so none was sent again after its 503.
        Assert.Equal(["/v1/wallet/deduct", "/v1/wallet/convert", "/v1/wallet/add"], Happened.Select(line => line.Split(' ')[1]));
        // The refused deduction stays in the cache (100 - 7 = 93 coins), and so do the 2 pearls of
        // the cheat, but the refused conversion leaves no mark. Asking for the balance without the
        // cache then brings back the service's figures.
        Assert.Equal("coins=93 gems=10 shells=8 pearls=2", Purse);
        Assert.Equal(Untouched, Outcome((success, failure) => Wallet.GetWalletBalance(success, failure, useCacheIfAvailable: false)));
        Assert.Equal(Untouched, Purse);
    }

    /// <summary>
    /// In the second row both the type and the amount are bad, and the type is what gets reported.
    /// </summary>
    [Theory]
    [InlineData("gems", 11, "InsufficientFunds: failed deducting funds for currency (gems, 11): insufficient funds (cache)")]
    [InlineData("ore", -1, "UnknownCurrencyType: failed deducting funds for currency ore (unknown currency): Currency type ore does not exist.")]
    [InlineData("gems", -1,
        "InvalidCurrencyAmount: failed deducting funds for currency gems (invalid currency amount): Currency amount -1 is invalid.")]
    public void A_deduction_with_one_bad_amount_changes_nothing(string type, long amount, string expected)
    {
        Open();
        // The 5 coins are affordable and come first, so they would be gone if each amount were
        // deducted as soon as it was checked.
        var transaction = new TransactionParams(null, new Dictionary<string, long> { ["coins"] = 5, [type] = amount });

        Assert.Equal((expected, Untouched), (Outcome((success, failure) => Wallet.DeductFunds(transaction, success, failure)), Purse));
        Assert.Empty(Happened);
    }

    [Fact]
    public void An_answer_that_lacks_the_deducted_currency_costs_only_the_event()
    {
        Open();
        // The answer files its only currency under "gold" although its type says coins. The
        // balance is keyed by "gold", so no coins are found for the event.
        Shop.Break(DeductRoute, new(200, """{"walletBalance": {"currencies": {"gold": {"type": "coins", "amount": "3"}}}}"""));

        Assert.Equal("gold=3", Outcome((success, failure) => Wallet.DeductFunds(Amounts("coins", 5), success, failure)));
        Assert.DoesNotContain("SpendCurrency", Happened);
    }

    [Fact]
    public void A_conversion_without_a_reason_is_stored_and_reported_with_the_balances_from_before()
    {
        Open();

        // 250 coins cost 3 gems, which leaves 10 - 3 = 7 gems and 100 + 250 = 350 coins.
        Assert.Equal(("coins=350 gems=7 shells=8 pearls=0", "coins=350 gems=7 shells=8 pearls=0"), (Convert("gems", "coins", 250), Purse));

        Assert.EndsWith("\"reason\":null}", Happened[0]);
        Catalog.Modules.Wallet.ConvertCurrency report = Events.Messages.OfType<Catalog.Modules.Wallet.ConvertCurrency>().Single();
        // Both reported balances are those before the conversion, 10 gems and 100 coins, not the 7
        // and 350 that the purse shows by now.
        Assert.Equal((3, 10), (report.SpendTransaction.Amount, report.SpendTransaction.Balance));
        Assert.Equal((250, 100), (report.EarnTransaction.Amount, report.EarnTransaction.Balance));
    }

    /// <summary>
    /// The last row matters beside the one above it: a single coin is worth only a fraction of a
    /// gem, so its cost rounds to zero and a check of the cost alone would let -1 pass.
    /// </summary>
    [Theory]
    [InlineData("gems", "gems", 1, "UnknownConversionRate: failed converting wallet funds because the source and destination currency types")]
    [InlineData("gems", "ore", 1, "UnknownCurrencyType: failed converting funds for currency (gems, ore): Currency type ore does not exist.")]
    [InlineData("gems", "coins", 1001, "InsufficientFunds: failed converting funds for currency (gems, coins): insufficient funds (cache)")]
    [InlineData("gems", "coins", -200, "InvalidCurrencyAmount: failed converting funds for currency (gems, coins) (invalid currency amount): ")]
    [InlineData("gems", "coins", -1, "InvalidCurrencyAmount: failed converting funds for currency (gems, coins) (invalid currency amount): ")]
    public void A_conversion_that_the_cache_refuses_is_not_sent(string source, string destination, long amount, string expected)
    {
        Open();

        Assert.StartsWith(expected, Convert(source, destination, amount));
        Assert.Empty(Happened);
    }

    [Fact]
    public void Changes_to_the_cache_alone_tell_nobody_and_show_through_an_earlier_balance()
    {
        Open();
        // This balance is fetched once, before the changes, and must show them later without being
        // fetched again.
        IWalletBalance view = Game.Answer<IWalletBalance>(answer => Wallet.GetWalletBalance(answer, Fail));

        Convert("gems", "coins", 250, WalletUpdatePolicy.CacheOnly);
        Wallet.DeductFunds(Amounts("shells", 8), _ => { }, Fail, WalletUpdatePolicy.CacheOnly);
        (_, WalletError? error) = Wallet.AddFunds(new(null, new Dictionary<string, long> { ["pearls"] = 1, ["ore"] = 1 }), Fail, _ => { });

        // The pearls stay at 0 although they were listed before the unknown ore, so AddFunds also
        // applies all amounts or none. Its error comes back as a return value as well as through
        // the callback.
        Assert.Equal(("coins=350 gems=7 shells=0 pearls=0", WalletErrorType.UnknownCurrencyType), (Text(view), error!.Error));
        Assert.Empty(Happened);
        // A pair that cannot be converted is thrown as an exception and does not reach the failure
        // callback.
        Assert.Equal(
            "Cannot convert from currency 'coins' to currency 'shells'",
            Assert.Throws<InvalidOperationException>(() => Convert("coins", "shells", 1)).Message);
    }

    /// <summary>
    /// An amount of zero is valid and costs zero. For gems the result offers coins and shells as
    /// alternatives, each stating the full cost in that currency.
    /// </summary>
    [Theory]
    [InlineData("coins", 250, "gems=3")]
    [InlineData("coins", 0, "gems=0")]
    [InlineData("gems", 2, "coins=201 shells=8")]
    [InlineData("gems", -1, "InvalidCurrencyAmount: failed get conversion cost for currency gems (invalid amount)")]
    [InlineData("ore", 1, "UnknownCurrencyType: failed get conversion cost for currency ore (unknown currency): Currency type ore does not exist.")]
    public void Costs_name_each_currency_that_could_pay_once(string destination, long amount, string expected)
    {
        Open();

        (IReadOnlyDictionary<string, long>? costs, WalletError? error) = Wallet.GetConversionCosts(destination, amount);

        Assert.Equal(expected, error?.ToString() ?? Shopper.Text(costs));
    }

    [Fact]
    public void New_rates_replace_the_old_but_an_answer_without_rates_does_not()
    {
        Open();
        Shop.Break("GET wallet.test/v1/wallet/conversions", new(200, "{}"));
        // The success callback is Fail here, since an answer without the conversionRates field has
        // to count as an error.
        WalletError error = Game.Answer<WalletError>(answer => Wallet.GetConversionRates(Fail, answer, useCacheIfAvailable: false));
        Assert.Equal("ServiceError: failed requesting the currency rates: DataProcessingError", error.ToString());
        // The rates loaded at the start survived the bad answer.
        Assert.NotNull(Wallet.GetConversionCosts("coins", 1).Costs);

        // An empty list, in contrast, is a valid answer: it replaces the rates, and no conversion
        // has a known cost afterwards.
        Shop.Break("GET wallet.test/v1/wallet/conversions", new(200, """{"conversionRates": []}"""));
        Assert.Empty(Game.Answer<ICurrencyConversionChart>(answer => Wallet.GetConversionRates(answer, Fail, useCacheIfAvailable: false)).Rates);
        Assert.Equal(WalletErrorType.UnknownConversionRate, Wallet.GetConversionCosts("coins", 1).Error!.Error);
    }

    [Fact]
    public void Everything_is_refused_before_the_start()
    {
        // Without a login the wallet is built but never started.
        Build(WithEvents(logsIn: false).WithWallet(new(null)));
        List<WalletError> errors = [];

        Wallet.GetWalletBalance(Fail, errors.Add);
        Wallet.GetConversionRates(Fail, errors.Add);
        Wallet.AddFunds(Amounts("coins", 1), Fail, errors.Add);
        Wallet.DeductFunds(Amounts("coins", 1), Fail, errors.Add);
        Wallet.ConvertFunds("gems", "coins", 1, null, Fail, errors.Add);
        errors.Add(Wallet.GetConversionCosts("coins", 1).Error!);

        // The errors are compared without any waiting, so each refusal must arrive during the call
        // itself. GetConversionCosts has no callbacks and returns its error.
        Assert.Equal(Enumerable.Repeat(WalletErrorType.NotInitialized, 6), errors.Select(error => error.Error));
        Assert.Equal("failed deducting wallet funds because wallet SDK has not been initialized yet.", errors[3].Reason);
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void The_charger_takes_all_of_a_price_or_nothing_and_the_converter_waits_for_its_last_conversion()
    {
        Open();
        var price = new Dictionary<string, long> { ["coins"] = 5, ["pearls"] = 2 };
        // The 5 coins could be paid but the 2 pearls could not, so nothing may be taken.
        Assert.False(((IWalletInternal)Wallet).CurrencyCharger!.SpendCurrencies(price, "toll"));
        Assert.Equal((Untouched, "pearls=2"), (Purse, Shopper.Text(Shopper.MissingCurrencies(price))));

        ConversionPair[] pairs = Shopper.GetConversionPairs(new Dictionary<string, long> { ["coins"] = 100 });
        // The pairs are passed twice to get two conversions. Counting inside the callback shows
        // that it runs only after the second has been reported.
        int conversions = Game.Answer<int>(answer =>
            Shopper.ConvertCurrencies([.. pairs, .. pairs], () => answer(Happened.Count(line => line == "ConvertCurrency"))));

        Assert.Equal(2, conversions);
    }

    [Fact]
    public void The_giver_reports_each_currency_and_keeps_those_before_an_unknown_one()
    {
        var cache = new WalletCache();
        // The cache knows gems only, which makes ore the unknown currency.
        cache.SetCurrencies([new WalletCurrency("gems", 10, new Dictionary<string, ICurrencyMetadata>())]);
        var giver = new CurrencyGiver(cache, new AnalyticsSender(Events, Platform.Threading));

        Assert.Throws<NonExistingCurrencyException>(() => giver.Give(new Currency { Type = "gems", Amount = 5 }, new Currency { Type = "ore" }));

        Catalog.Modules.Wallet.Transaction earned = Events.Messages.OfType<Catalog.Modules.Wallet.EarnCurrency>().Single().EarnTransaction;
        // An earning reports the balance after the grant, 10 + 5 = 15, whereas a conversion
        // reports the balances from before. The gems remain even though the ore then throws.
        Assert.Equal((15, 5, 15), (cache.Currency("gems"), earned.Amount, earned.Balance));
    }

    /// <summary>
    /// The location is what the service receives as "reason".
    /// </summary>
    static TransactionParams Amounts(string type, long amount, string? location = null) =>
        new(location, new Dictionary<string, long> { [type] = amount });

    string Convert(string source, string destination, long amount, WalletUpdatePolicy policy = WalletUpdatePolicy.SyncCacheWithService) =>
        Outcome((success, failure) => Wallet.ConvertFunds(source, destination, amount, reason: null, success, failure, policy));

    /// <summary>
    /// An exception thrown by the operation itself is not turned into text but reaches the test,
    /// which the check for an impossible conversion relies on.
    /// </summary>
    string Outcome(Operation operation) =>
        Game.Answer<string>(answer => operation(balance => answer(Text(balance)), error => answer(error.ToString())));
}
