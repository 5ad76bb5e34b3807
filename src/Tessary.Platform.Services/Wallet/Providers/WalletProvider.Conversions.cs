/*
 * Serves conversion rates and prices from the cache, fetches new rates from the service, and
 * exchanges one currency for another. ConvertFunds first asks RefusalToConvert for a reason to
 * stop, then goes by the update policy: ConvertFundsOnServer waits for the service and adopts its
 * balance, while ConvertFundsInCache lets the currency converter change the cache alone.
 * GetConversionCosts walks the rates in _cache.Conversions, which Initialize and
 * RequestCurrencyRates replace as a whole. Expected failures become WalletError values, handed
 * back in a tuple or through onFailure.
 */
using Tessary.Platform.Shared;
using Tessary.Platform.Wallet.Exceptions;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Providers;

/// <summary>Rates, what conversions cost, and making them.</summary>
partial class WalletProvider
{
    public ICurrencyConversionChart GetConversionRates() => _cache.Conversions;

    public void RequestCurrencyRates(Action<List<ICurrencyConversionRate>>? onSuccess, Action<WalletError>? onFailure) => handler.GetConversionRates(
        definitions =>
        {
            List<ICurrencyConversionRate> rates = encoder.ToEntity(definitions);
            // The new chart replaces the old one rather than being merged into it, and does so
            // before the callback, which can therefore already read the new rates from
            // GetConversionRates.
            _cache.Conversions = new CurrencyConversionChart(rates);
            onSuccess?.Invoke(rates);
        },
        WalletChecks.ServiceFailure("requesting the currency rates", onFailure));

    /// <summary>
    /// Exactly one half of the result is set: the price in each source currency that can be turned
    /// into the destination, or the error. An unknown currency is reported ahead of a negative
    /// amount; an amount of 0 is accepted.
    /// </summary>
    public (IReadOnlyDictionary<string, long>? Costs, WalletError? Error) GetConversionCosts(string destinationCurrencyType, long destinationAmount)
    {
        string failed = $"failed get conversion cost for currency {destinationCurrencyType}";
        try
        {
            // Looked up only for the exception that an unknown type throws; the amount held
            // doesn't matter here.
            _ = _cache.Currency(destinationCurrencyType);
        }
        catch (NonExistingCurrencyException error)
        {
            return (null, new(WalletErrorType.UnknownCurrencyType, $"{failed} (unknown currency): {error.Message}"));
        }
        if (destinationAmount < 0)
            return (null, new(WalletErrorType.InvalidCurrencyAmount, $"{failed} (invalid amount)"));

        // Keyed by source currency. With rates gold to gem, silver to gem and gem to gold, asking
        // for 10 gem gives two entries: the price of 10 gem in gold and in silver. TryAdd keeps
        // the first price where a source turns up twice, where Add would throw.
        OrderedDictionary<string, long> costs = [];
        foreach (ICurrencyConversionRate rate in _cache.Conversions.Rates.Values.SelectMany(rates => rates))
        {
            (string source, string destination) = (rate.SourceCurrency, rate.DestinationCurrency);
            if (destination == destinationCurrencyType)
                costs.TryAdd(source, conversionCalculator.GetPriceForAmount(source, destination, destinationAmount));
        }
        // No entry means that no rate leads to this currency, which is told as an error and not as
        // an empty dictionary.
        return costs.Count > 0 ? (costs, null) : (null, new(WalletErrorType.UnknownConversionRate, $"{failed}: unknown conversion rate"));
    }

    /// <summary>
    /// The checks come before the policy is looked at, so bad input gets the same error under every
    /// policy. A policy other than the two handled here is refused and changes nothing. One of the
    /// two callbacks gets the outcome, if it was given.
    /// </summary>
    public void ConvertFunds(
        string sourceCurrencyType, string destinationCurrencyType, long destinationAmount, string? reason,
        Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure, WalletUpdatePolicy updatePolicy)
    {
        (string source, string destination) = (sourceCurrencyType, destinationCurrencyType);
        if (RefusalToConvert(source, destination, destinationAmount) is { } refusal)
            onFailure?.Invoke(refusal);
        else if (updatePolicy == WalletUpdatePolicy.SyncCacheWithService)
            ConvertFundsOnServer(source, destination, destinationAmount, reason, onSuccess, onFailure);
        else if (updatePolicy != WalletUpdatePolicy.CacheOnly)
            onFailure?.Invoke(new(WalletErrorType.ServiceError, "failed converting funds: the requested wallet update policy is not supported"));
        else if (ConvertFundsInCache(source, destination, destinationAmount) is { } error)
            onFailure?.Invoke(error);
        else
            onSuccess?.Invoke(LiveBalance);
    }

    /// <summary>
    /// Null means that the conversion may go ahead. The checks run in a fixed order: equal
    /// currencies, unknown currency, invalid amount, then too little money. Only cached balances
    /// are asked, so the service can still refuse afterwards.
    /// </summary>
    WalletError? RefusalToConvert(string source, string destination, long destinationAmount)
    {
        string failed = $"failed converting funds for currency ({source}, {destination})";
        if (source == destination)
            return new(WalletErrorType.UnknownConversionRate, $"{failed}: source and destination currency types must be different");
        try
        {
            _ = (_cache.Currency(source), _cache.Currency(destination));
            // The answer is kept until the amount has been checked, so that a negative amount is
            // reported as invalid and not as a lack of funds.
            bool canPay = _cache.CanSpendCurrency(source, conversionCalculator.GetPriceForAmount(source, destination, destinationAmount));
            // Thrown to reach the catch below, which gives it the same error as an invalid amount
            // found by the calls above.
            if (destinationAmount < 0)   // the price of a small one is rounded up to 0
                throw new InvalidCurrencyAmountException(destinationAmount);
            return canPay ? null : new(WalletErrorType.InsufficientFunds, $"{failed}: insufficient funds (cache)");
        }
        catch (NonExistingCurrencyException error)
        {
            return new(WalletErrorType.UnknownCurrencyType, $"{failed}: {error.Message}");
        }
        catch (InvalidCurrencyAmountException error)
        {
            return new(WalletErrorType.InvalidCurrencyAmount, $"{failed} (invalid currency amount): {error.Message}");
        }
    }

    /// <summary>
    /// Leaves the cache alone until the service has answered, so a failed request needs nothing
    /// undone.
    /// </summary>
    void ConvertFundsOnServer(
        string source, string destination, long destinationAmount, string? reason, Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure)
    {
        logger.LogDebug($"Converting {source} currencies to get {destinationAmount} {destination} on server.");
        handler.ConvertFunds(source, destination, destinationAmount, reason, Converted, WalletChecks.ServiceFailure("converting funds", onFailure));

        void Converted(Models.WalletBalance fromService)
        {
            // The event tells the balances from before the conversion.
            EventSender.Try("ConvertCurrency", () => analyticsSender.ConvertCurrency(
                source, destination, conversionCalculator.GetPriceForAmount(source, destination, destinationAmount), destinationAmount,
                _cache.Currency(source), _cache.Currency(destination), reason ?? ""));
            logger.LogDebug("Currencies converted successfully on server.");
            // Has to follow the event above, whose lambda reads both balances from the cache that
            // Adopt overwrites.
            WalletBalance balance = Adopt(fromService);
            onSuccess?.Invoke(balance);
        }
    }

    /// <summary>
    /// Null means success. The converter answers false when the source can't be spent, which
    /// becomes InsufficientFunds; a SystemException from it is taken to mean that there is no rate
    /// for the pair.
    /// </summary>
    WalletError? ConvertFundsInCache(string source, string destination, long destinationAmount)
    {
        string failed = $"failed converting funds for currency {destination}";
        try
        {
            return currencyConverter.ConvertTo(destinationAmount, source, destination)
                ? null
                : new(WalletErrorType.InsufficientFunds, $"{failed} due to insufficient funds");
        }
        catch (SystemException)
        {
            return new(WalletErrorType.UnknownConversionRate, $"{failed} due to unknown conversion rate");
        }
    }
}
