/*
 * Builds either the store together with its purchases, or purchases alone. Both need analytics,
 * and the wallet has to be built earlier, since the store falls back on its adapters. The store is
 * on the platform as soon as it is made, but is initialized only by the callback that follows the
 * login, while purchases alone are initialized during the build.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Purchases;
using Tessary.Platform.Store;
using Tessary.Platform.Wallet;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    StoreOptions? _storeOptions;
    PurchasesOptions? _purchasesOptions;

    /// <summary>Needs analytics, starts after the login, and brings the purchases along. It pays from the wallet if that is on.</summary>
    public TessaryPlatformBuilder WithStore(StoreOptions? storeOptions) => With(ref _storeOptions, storeOptions);

    /// <summary>Purchases for real money without the store. They need analytics, but no login.</summary>
    public TessaryPlatformBuilder WithPurchases(PurchasesOptions? options) => With(ref _purchasesOptions, options);

    /// <summary>
    /// Puts the purchases on the platform before they are initialized. BuildStoreOrPurchases then
    /// initializes them itself, while BuildStore hands them to the store.
    /// </summary>
    static IPurchasesInternal CreatePurchases(TessaryPlatform platform, IAnalytics analytics)
    {
        var purchases = new Purchases.Client.Internal.Purchases(platform.Identification, platform.Logger, analytics);
        platform.Purchases = purchases;
        return purchases;
    }

    void BuildStoreOrPurchases(TessaryPlatform platform)
    {
        // Store options decide first, even if analytics is missing: BuildStore then only warns,
        // and the purchases options aren't tried instead.
        if (_storeOptions is not null)
        {
            BuildStore(platform, _storeOptions);
        }
        else if (_purchasesOptions is not null && platform.Analytics is { } analytics)
        {
            CreatePurchases(platform, analytics).Initialize(
                _purchasesOptions,
                enabledServices: [],
                () => Log.Info("Purchases initialization succeeded."),
                error => Log.Error($"Purchases initialization failed. Error={error}"));
        }
    }

    void BuildStore(TessaryPlatform platform, StoreOptions given)
    {
        if (_purchasesOptions is not null)
            Log.Warning("PurchasesOptions will be ignored because StoreOptions are set.");
        WarnIfInPlaceOfWallet(given.Charger, "charger");
        WarnIfInPlaceOfWallet(given.CurrencyConverter, "currency converter");
        if (platform.Analytics is not { } analytics)
        {
            Log.Warning("StoreOptions was set but not all dependencies are initialized.");
            return;
        }

        IPurchasesInternal purchases = CreatePurchases(platform, analytics);
        var store = new Store.Client.Internal.Store(platform.Threading, platform.Logger);
        // The wallet's adapters are filled into this second object, so the caller's own options
        // keep the charger and converter they came with.
        var options = new StoreOptions(given);
        platform.Store = store;
        // After a failed login the store stays on the platform uninitialized, and StoreInitialized
        // gets the error code as text.
        WhenAuthenticated(InitializeStore, error => given.StoreInitialized?.Invoke(store, new($"{error.Code}", error.Message)));

        void InitializeStore()
        {
            // Not earlier: the wallet makes its adapters when it hears of the login, just before the store does.
            var wallet = (IWalletInternal?)platform.Wallet;
            // Each adapter is chosen by itself, so a charger from the game can go with the
            // wallet's converter. With no wallet, one that wasn't given stays null.
            options.Charger ??= wallet?.CurrencyCharger;
            options.CurrencyConverter ??= wallet?.CurrencyConverter;
            store.Initialize(options, purchases, analytics, platform.Identification, platform.NetworkClient);
        }
    }

    /// <summary>
    /// Only warns; the given adapter wins later, through the null checks in InitializeStore.
    /// </summary>
    void WarnIfInPlaceOfWallet(object? adapter, string kind)
    {
        if (_walletOptions is null || adapter is null)
            return;
        Log.Warning($"Wallet has been enabled, but your game provided a {kind} through StoreOptions."
            + $"The {kind} provided through store options will be used instead of the {kind} from Wallet.");
    }
}
