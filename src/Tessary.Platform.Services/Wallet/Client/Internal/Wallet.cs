/*
 * Builds the wallet's providers and store adapters around one shared cache, then serves as the
 * front through which callers reach them. Initialize must come first: it wires the parts and asks
 * the service for the first balance, and the answer settles whether _start counts as started.
 * After that, an operation either reads the cache or goes on to WalletProvider. Failures that are
 * found here come back as a WalletError, by callback, by return value or, for AddFunds, by both.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Threading;
using Tessary.Platform.Wallet.Adapters;
using Tessary.Platform.Wallet.Analytics;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Handlers;
using Tessary.Platform.Wallet.Providers;

namespace Tessary.Platform.Wallet.Client.Internal;

/// <summary>Puts the wallet's parts together, and refuses every operation until the service has told the first balance.</summary>
sealed class Wallet(IPlatformThreading threading, IPlatformLogger logger) : IWallet, IWalletInternal, IPlatformService
{
    readonly StartOnce _start = new("Wallet", logger);

    // One cache for all tries to start: the store may hold the adapters of a try that failed.
    readonly WalletCache _walletCache = new();

    public IReadOnlyWalletCache WalletCache => _walletCache;

    // These four come from Initialize.
    public IWalletProvider WalletProvider { get; private set; } = null!;
    /// <summary>
    /// Null until Initialize has built it; the same holds for the converter and the cheats provider
    /// below.
    /// </summary>
    public ICharger? CurrencyCharger { get; private set; }
    public ICurrencyConverter? CurrencyConverter { get; private set; }
    public IWalletCheatsProvider? WalletCheatsProvider { get; private set; }
    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => _start.IsStarted;

    public void Initialize(WalletOptions walletOptions, IAnalytics analytics, IPlatformIdentification identification, IPlatformNetworking networking)
    {
        // A call that _start turns away ends here: nothing is rebuilt and
        // walletOptions.Initialized is not called for it.
        if (!_start.TryBegin())
            return;

        var analyticsSender = new AnalyticsSender(analytics, threading);
        var encoder = new WalletEncoder();
        // The calculator and the converter must get the same cache as the providers, or prices and
        // conversions would work on other rates and amounts than those the service's answers fill.
        var calculator = new ConversionCalculator(_walletCache);
        var converter = new WalletCurrencyConverter(_walletCache, calculator);
        WalletProvider = new WalletProvider(new WalletHandler(networking), _walletCache, analyticsSender, logger, encoder, calculator, converter);
        WalletCheatsProvider = new WalletCheatsProvider(new WalletCheatsHandler(networking), _walletCache, analyticsSender, logger, encoder);
        CurrencyCharger = new CurrencyCharger(_walletCache, analyticsSender);
        CurrencyConverter = new CurrencyConverter(_walletCache, WalletProvider);

        // This comes last because the adapters must already be in place while the answer is
        // pending, and WalletProvider itself is assigned just above.
        WalletProvider.Initialize(
            (_, _) =>
            {
                // Marking the start before telling the caller lets a callback use the wallet at
                // once; in the other order its first operation would be refused as too early.
                _start.Succeed();
                walletOptions.Initialized?.Invoke(this, null);
            },
            error =>
            {
                // The caller gets null in place of the wallet here, and the error in the second
                // place, which is null on success.
                _start.Fail("the Wallet content could not be fetched", error);
                walletOptions.Initialized?.Invoke(null, error);
            });
    }

    public void GetWalletBalance(Action<IWalletBalance> onSuccess, Action<WalletError> onFailure, bool useCacheIfAvailable = true)
    {
        if (!IsInitialized)
            onFailure(TooEarly("getting wallet balance"));
        else if (useCacheIfAvailable)
            Tell(WalletProvider.GetWalletBalance(), onSuccess, onFailure);
        else
            WalletProvider.RequestWalletBalance(onSuccess, onFailure);
    }

    public void GetConversionRates(Action<ICurrencyConversionChart> onSuccess, Action<WalletError> onFailure, bool useCacheIfAvailable = true)
    {
        // The cached chart is handed over as it is. Rates fetched from the service come as a flat
        // list, so a new chart is made to add the inverses; that gives both paths the same shape.
        if (!IsInitialized)
            onFailure(TooEarly("getting wallet currency conversion rates"));
        else if (useCacheIfAvailable)
            onSuccess(WalletProvider.GetConversionRates());
        else
            WalletProvider.RequestCurrencyRates(rates => onSuccess(new CurrencyConversionChart(rates)), onFailure);
    }

    public (IWalletBalance? Balance, WalletError? Error) AddFunds(
        TransactionParams transactionParams, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure)
    {
        (IWalletBalance?, WalletError?) outcome = IsInitialized
            ? WalletProvider.AddFunds(transactionParams)
            : (null, new(WalletErrorType.NotInitialized, "failed adding funds to wallet because wallet has not been initialized yet."));
        // The callback runs before the method returns, so a caller that acts on both the callback
        // and the returned pair handles one outcome twice.
        Tell(outcome, onSuccess, onFailure);
        return outcome;
    }

    public void DeductFunds(
        TransactionParams transactionParams, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure,
        WalletUpdatePolicy updatePolicy = WalletUpdatePolicy.SyncCacheWithService)
    {
        if (IsInitialized)
            WalletProvider.DeductFunds(transactionParams, onSuccess, onFailure, updatePolicy);
        else
            onFailure(TooEarly("deducting wallet funds"));
    }

    /// <summary>
    /// The answer comes only as the returned pair, since there are no callbacks here.
    /// </summary>
    public (IReadOnlyDictionary<string, long>? Costs, WalletError? Error) GetConversionCosts(
        string destinationCurrencyType, long destinationAmount) => IsInitialized
            ? WalletProvider.GetConversionCosts(destinationCurrencyType, destinationAmount)
            : (null, TooEarly("getting wallet conversion costs"));

    public void ConvertFunds(
        string sourceCurrencyType, string destinationCurrencyType, long destinationAmount, string? reason,
        Action<IWalletBalance> onSuccess, Action<WalletError> onFailure, WalletUpdatePolicy updatePolicy = WalletUpdatePolicy.SyncCacheWithService)
    {
        const string Same = "failed converting wallet funds because the source and destination currency types are equal and must be different.";
        if (!IsInitialized)
            onFailure(TooEarly("converting wallet funds"));
        else if (sourceCurrencyType == destinationCurrencyType)
            onFailure(new(WalletErrorType.UnknownConversionRate, Same));
        else
            WalletProvider.ConvertFunds(sourceCurrencyType, destinationCurrencyType, destinationAmount, reason, onSuccess, onFailure, updatePolicy);
    }

    static WalletError TooEarly(string action) =>
        new(WalletErrorType.NotInitialized, $"failed {action} because wallet SDK has not been initialized yet.");

    /// <summary>
    /// An error takes precedence. Without one the balance must be set, since it is passed on
    /// unchecked.
    /// </summary>
    static void Tell((IWalletBalance? Balance, WalletError? Error) outcome, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure)
    {
        if (outcome.Error is { } error)
            onFailure(error);
        else
            onSuccess(outcome.Balance!);
    }
}
