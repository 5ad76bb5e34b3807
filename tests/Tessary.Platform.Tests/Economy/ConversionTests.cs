/*
 * Checks the wallet's local arithmetic without a server: the chart of conversion rates, the
 * rounding of prices and results, and the rules for spending, earning and merging balances.
 * Calculator and converter both work on one hand-made cache, and the converter changes its
 * balances. xUnit makes a new instance for each test case, so no test sees what another has spent.
 */
using Tessary.Platform.Wallet;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Exceptions;

namespace Tessary.Platform.Tests.Economy;

public sealed class ConversionTests
{
    /// <summary>
    /// Five currencies hold 10 each. The rates cover the odd cases: A and B are given in both
    /// directions with ratios that disagree (0.2 inverts to 5, not 4), Z is worth nothing, and S
    /// converts only to itself and is not held.
    /// </summary>
    readonly WalletCache _cache = new(
        new[] { "G", "C", "A", "B", "Z" }.ToDictionary(type => type, type => Holding(type, 10)),
        [],
        [Rate("G", "C", 100), Rate("A", "B", 4), Rate("B", "A", 0.2f), Rate("Z", "G", 0), Rate("S", "S", 2)]);

    [Fact]
    public void The_chart_has_every_rate_and_its_inverse_in_the_order_in_which_they_came()
    {
        IEnumerable<string> chart = _cache.Conversions.Rates.Select(from => $"{from.Key}:{string.Join(',', from.Value.Select(Text))}");

        // Each rate is followed by its inverse under the other currency, so the zero rate from Z
        // shows up as infinity under G. The rate from S to itself leaves a key with no rates.
        Assert.Equal(["G:C100,ZInfinity", "C:G0.01", "A:B4,B5", "B:A0.25,A0.2", "Z:G0", "S:"], chart);

        static string Text(ICurrencyConversionRate rate) => FormattableString.Invariant($"{rate.DestinationCurrency}{rate.Ratio}");
    }

    /// <summary>
    /// The price is what must be paid in the source to get the amount, the result is what the
    /// amount turns into. The float 0.01 lies just below 0.01, so 250 divided by it is just above
    /// 25000 and rounds up to 25001. For A and B the first rate counts: 20 / 4 = 5, where the later
    /// ratio of 5 would give 4.
    /// </summary>
    [Theory]
    [InlineData("G", "C", 250, 3, 25001)]
    [InlineData("G", "C", 3, 1, 301)]
    [InlineData("C", "G", 1, 101, 1)]
    [InlineData("A", "B", 20, 5, 80)]
    [InlineData("B", "A", 20, 80, 5)]
    public void Prices_and_results_round_up_from_rates_that_are_floats(string source, string destination, long amount, long price, long result)
    {
        var calculator = new ConversionCalculator(_cache);

        Assert.Equal(price, calculator.GetPriceForAmount(source, destination, amount));
        Assert.Equal(result, calculator.GetConversionResult(source, destination, amount));
    }

    [Fact]
    public void A_conversion_that_fails_spends_nothing()
    {
        var calculator = new ConversionCalculator(_cache);
        var converter = new WalletCurrencyConverter(_cache, calculator);

        // 1001 C cost 11 G, one more than is held.
        Assert.False(converter.ConvertTo(1001, "G", "C"));
        Assert.Throws<InvalidOperationException>(() => converter.ConvertTo(1, "Z", "G"));
        Assert.Throws<InvalidOperationException>(() => converter.ConvertFrom(1, "G", "Z"));
        Assert.Throws<OverflowException>(() => converter.ConvertTo(long.MaxValue, "C", "G"));
        _cache.Currencies.Remove("C");
        // One G would pay for this, so the missing destination must be noticed before G is spent.
        Assert.Throws<NonExistingCurrencyException>(() => converter.ConvertTo(100, "G", "C"));

        Assert.All(_cache.Currencies.Values, currency => Assert.Equal(10, currency.Amount));
    }

    [Fact]
    public void The_cache_spends_down_to_nothing_and_merges_only_what_is_new()
    {
        // The elements run from left to right, so the debt is checked at a balance of exactly
        // zero.
        Assert.Equal([false, true, false], [_cache.SpendCurrency("G", 11), _cache.SpendCurrency("G", 10), _cache.IsInDebt("G")]);
        // Spending looks for the currency before it looks at the amount; CanSpendCurrency does it
        // the other way round, hence the different exceptions for the same arguments.
        Assert.Throws<NonExistingCurrencyException>(() => _cache.SpendCurrency("X", -1));
        Assert.Throws<InvalidCurrencyAmountException>(() => _cache.CanSpendCurrency("X", -1));
        Assert.Throws<InvalidOperationException>(() => _cache.EarnCurrency("G", -1));

        // G is known and keeps its 0, X is new and comes in with its debt, and the types absent
        // from this list are no longer reported.
        _cache.SetCurrencies([Holding("G", 5), Holding("X", -5)]);

        Assert.Equal((0, true), (_cache.Currency("G"), _cache.IsInDebt("X")));
        Assert.Equal(["G", "X"], _cache.GetCurrencyTypes());
    }

    [Fact]
    public void An_error_is_made_only_from_the_name_of_a_type()
    {
        Assert.Equal(WalletErrorType.InsufficientFunds, new WalletError("insufficientfunds", "").Error);
        // Enum.Parse alone would accept a number such as "3", so the constructor has to be
        // stricter than that.
        Assert.All(["ResponseError", "3"], text => Assert.Throws<ArgumentException>(() => new WalletError(text, "")));
    }

    static IWalletCurrency Holding(string type, long amount) => new WalletCurrency(type, amount, new Dictionary<string, ICurrencyMetadata>());

    static CurrencyConversionRate Rate(string source, string destination, float ratio) => new(source, destination, ratio);
}
