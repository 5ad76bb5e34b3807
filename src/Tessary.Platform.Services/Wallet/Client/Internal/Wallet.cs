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

    IWalletProvider _walletProvider = null!;   // from Initialize

    public ICharger? CurrencyCharger { get; private set; }
    public ICurrencyConverter? CurrencyConverter { get; private set; }
    public IWalletCheatsProvider? WalletCheatsProvider { get; private set; }
    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized => _start.IsStarted;

    public void Initialize(WalletOptions walletOptions, IAnalytics analytics, IPlatformIdentification identification, IPlatformNetworking networking)
    {
        if (!_start.TryBegin())
            return;

        var analyticsSender = new AnalyticsSender(analytics, threading);
        var encoder = new WalletEncoder();
        var calculator = new ConversionCalculator(_walletCache);
        var converter = new WalletCurrencyConverter(_walletCache, calculator);
        _walletProvider = new WalletProvider(new WalletHandler(networking), _walletCache, analyticsSender, logger, encoder, calculator, converter);
        WalletCheatsProvider = new WalletCheatsProvider(new WalletCheatsHandler(networking), _walletCache, logger, encoder);
        CurrencyCharger = new CurrencyCharger(_walletCache, analyticsSender);
        CurrencyConverter = ConverterFrom(source: null);

        _walletProvider.Initialize(
            _ =>
            {
                _start.Succeed();
                walletOptions.Initialized?.Invoke(this, null);
            },
            error =>
            {
                _start.Fail("the Wallet content could not be fetched", error);
                walletOptions.Initialized?.Invoke(null, error);
            });
    }

    /// <summary>A converter for the store that pays with one currency of this wallet.</summary>
    public ICurrencyConverter ConverterFrom(string? source) => new CurrencyConverter(_walletCache, _walletProvider, source);

    public void GetWalletBalance(Action<IWalletBalance> onSuccess, Action<WalletError> onFailure, bool useCacheIfAvailable = true)
    {
        if (!IsInitialized)
            onFailure(TooEarly("getting wallet balance"));
        else if (useCacheIfAvailable)
            Tell(_walletProvider.GetWalletBalance(), onSuccess, onFailure);
        else
            _walletProvider.RequestWalletBalance(onSuccess, onFailure);
    }

    public void GetConversionRates(Action<ICurrencyConversionChart> onSuccess, Action<WalletError> onFailure, bool useCacheIfAvailable = true)
    {
        if (!IsInitialized)
            onFailure(TooEarly("getting wallet currency conversion rates"));
        else if (useCacheIfAvailable)
            onSuccess(_walletProvider.GetConversionRates());
        else
            _walletProvider.RequestCurrencyRates(rates => onSuccess(new CurrencyConversionChart(rates)), onFailure);
    }

    public (IWalletBalance? Balance, WalletError? Error) AddFunds(
        TransactionParams transactionParams, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure)
    {
        (IWalletBalance?, WalletError?) outcome = IsInitialized
            ? _walletProvider.AddFunds(transactionParams)
            : (null, new(WalletErrorType.NotInitialized, "failed adding funds to wallet because wallet has not been initialized yet."));
        Tell(outcome, onSuccess, onFailure);
        return outcome;
    }

    public void DeductFunds(
        TransactionParams transactionParams, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure,
        WalletUpdatePolicy updatePolicy = WalletUpdatePolicy.SyncCacheWithService)
    {
        if (IsInitialized)
            _walletProvider.DeductFunds(transactionParams, onSuccess, onFailure, updatePolicy);
        else
            onFailure(TooEarly("deducting wallet funds"));
    }

    public (IReadOnlyDictionary<string, long>? Costs, WalletError? Error) GetConversionCosts(
        string destinationCurrencyType, long destinationAmount) => IsInitialized
            ? _walletProvider.GetConversionCosts(destinationCurrencyType, destinationAmount)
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
            _walletProvider.ConvertFunds(sourceCurrencyType, destinationCurrencyType, destinationAmount, reason, onSuccess, onFailure, updatePolicy);
    }

    static WalletError TooEarly(string action) =>
        new(WalletErrorType.NotInitialized, $"failed {action} because wallet SDK has not been initialized yet.");

    static void Tell((IWalletBalance? Balance, WalletError? Error) outcome, Action<IWalletBalance> onSuccess, Action<WalletError> onFailure)
    {
        if (outcome.Error is { } error)
            onFailure(error);
        else
            onSuccess(outcome.Balance!);
    }
}
