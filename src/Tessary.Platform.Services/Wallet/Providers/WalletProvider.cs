/*
 * Runs the wallet's start, balance queries, additions and deductions between the cache and the
 * backend service. Initialize fills the cache with balances and rates, and later answers from the
 * service go through Adopt, which overwrites the cached currencies. AddFunds works on the cache
 * alone, while DeductFunds spends there first and then, if the policy says so, has the service
 * confirm. Both check the whole transaction before they change a balance. The callbacks may be
 * null, and service failures reach them through WalletChecks.ServiceFailure.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Shared;
using Tessary.Platform.Wallet.Analytics;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Handlers;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Providers;

/// <summary>Decides for each operation what the cache is asked, when it changes, and whether service and analytics hear of it.</summary>
sealed partial class WalletProvider(
    IWalletHandler handler, IWalletCache cache, IAnalyticsSender analyticsSender, IPlatformLogger logger, IWalletEncoder encoder,
    IConversionCalculator conversionCalculator, IWalletCurrencyConverter currencyConverter) : IWalletProvider
{
    /// <summary>
    /// Checked when the provider is made, so a missing cache shows up there and not at the first
    /// operation.
    /// </summary>
    readonly IWalletCache _cache = cache ?? throw new ArgumentException("Wallet provider constructor does not accept null wallet cache");

    /// <summary>What the last successful start was told.</summary>
    public Models.WalletConfig? WalletConfig { get; private set; }

    /// <summary>
    /// Built anew at each read, from the currencies that the cache has at that moment. The record
    /// keeps the dictionary it is given and makes no copy.
    /// </summary>
    WalletBalance LiveBalance => new(_cache.Currencies);

    public void Initialize(Action<IWalletBalance, Models.WalletConfig?>? onSuccess, Action<WalletError>? onFailure)
    {
        logger.LogDebug("Initializing wallet from the backend service");
        handler.Initialize(
            data =>
            {
                // Set first, because the conversion chart below is made from it. A config without
                // rates gives an empty chart.
                WalletConfig = data.WalletConfig;
                WalletBalance balance = Adopt(data.WalletBalance);
                _cache.Conversions = new CurrencyConversionChart(encoder.ToEntity(WalletConfig.ConversionRates ?? []));
                onSuccess?.Invoke(balance, null);
            },
            error =>
            {
                // Only a 404 points to a missing game config. An error without metadata or status
                // code gets the advice about the connection. The error type is NotInitialized in
                // both cases.
                string advice = error.Metadata?.GetValueOrDefault("statusCode") is 404
                    ? "Please configure your game in the wallet service (backend) because a wallet config could not be found for your game"
                    : "Please, check your internet connection, required for initializing the Wallet";
                onFailure?.Invoke(new(WalletErrorType.NotInitialized, $"failed initializing wallet from backend service. {advice}: {error.Message}"));
            });
    }

    /// <summary>
    /// Asks the cache alone, so it can't fail and the error is null; RequestWalletBalance asks the
    /// service.
    /// </summary>
    public (IWalletBalance? Balance, WalletError? Error) GetWalletBalance() => (LiveBalance, null);

    public IReadOnlyCollection<string> GetCurrencyTypes() => _cache.GetCurrencyTypes();

    public void RequestWalletBalance(Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure) => handler.GetWalletBalance(
        balance =>
        {
            Adopt(balance);
            onSuccess?.Invoke(encoder.ToEntity(balance));
        },
        WalletChecks.ServiceFailure("requesting the wallet balance", onFailure));

    public (IWalletBalance? Balance, WalletError? Error) AddFunds(TransactionParams transactionParams)
    {
        logger.LogDebug("Adding currency funds (client only).");
        // Must come before the loop: a refusal returns while the cache is still unchanged, so no
        // part of the transaction is added.
        if (WalletChecks.RefusalToAdd(_cache, transactionParams) is { } refusal)
            return (null, refusal);
        foreach ((string type, long amount) in transactionParams.Currencies)
            _cache.EarnCurrency(type, amount);
        return (LiveBalance, null);
    }

    public void DeductFunds(
        TransactionParams transactionParams, Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure, WalletUpdatePolicy updatePolicy)
    {
        logger.LogDebug($"Deducting currency funds with update policy {updatePolicy}.");
        // Checked in full before anything is spent. With 10 gold and 2 gems in the cache,
        // deducting 5 gold and 3 gems is refused for the gems, and the gold stays at 10.
        if (WalletChecks.FirstRefusal("deducting funds", transactionParams, Shortfall) is { } refusal)
        {
            onFailure?.Invoke(refusal);
            return;
        }

        // The cache is charged at once, without waiting for the service. Shortfall has already
        // asked whether each amount can be spent, so the results aren't looked at.
        foreach ((string type, long amount) in transactionParams.Currencies)
            _cache.SpendCurrency(type, amount);

        if (updatePolicy == WalletUpdatePolicy.SyncCacheWithService)
            handler.DeductFunds(transactionParams, Deducted, WalletChecks.ServiceFailure("deducting funds", onFailure));
        else
            onSuccess?.Invoke(LiveBalance);

        void Deducted(Models.WalletBalance balance)
        {
            // Comes before the events, so that each of them reports the balance left after the
            // deduction. Conversions do it the other way round.
            Adopt(balance);
            string reason = transactionParams.TransactionLocation ?? "";
            foreach ((string type, long amount) in transactionParams.Currencies)
                EventSender.Try("SpendCurrency", () => analyticsSender.SpendCurrency(type, amount, _cache.Currency(type), reason));
            onSuccess?.Invoke(encoder.ToEntity(balance));
        }
    }

    /// <summary>
    /// The check that DeductFunds hands to FirstRefusal for a type and its amount. Null means that
    /// the cached balance covers it.
    /// </summary>
    WalletError? Shortfall(string type, long amount)
    {
        _ = _cache.Currency(type);   // an unknown type goes before a wrong amount
        return _cache.CanSpendCurrency(type, amount)
            ? null
            : new(WalletErrorType.InsufficientFunds, $"failed deducting funds for currency ({type}, {amount}): insufficient funds (cache)");
    }

    /// <summary>The service's balance wins over all that was changed here.</summary>
    WalletBalance Adopt(Models.WalletBalance fromService)
    {
        WalletBalance balance = encoder.ToEntity(fromService);
        // Replaces the whole set of currencies, so changes made only in the cache are gone after
        // this.
        _cache.Currencies = balance.Currencies;
        return balance;
    }
}
