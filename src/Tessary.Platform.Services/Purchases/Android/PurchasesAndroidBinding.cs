/*
 * Offers the billing plug-in's calls with callbacks, although its answers come as separate
 * messages. An operation adds a local listener to an event and then makes its call through Ask;
 * the other half of the class raises the event when the message arrives, and the listener removes
 * itself and runs a callback. Initialize chains two such rounds, one to start the plug-in and one
 * to load the products. Only purchases keep state between call and answer, in _currentPurchaseSku.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Purchases.Android;

/// <summary>Asks the billing plug-in for things, and calls back when its message about them comes. Each call listens for one message.</summary>
sealed partial class PurchasesAndroidBinding : IPurchasesNativeBinding, IBillingObserver
{
    readonly IPlatformLogger _logger;
    readonly object _activity;
    readonly IAndroidNativeBridge _androidNative;
    /// <summary>
    /// The product of the purchase under way, or null between purchases. OnPurchaseSuccess compares
    /// with it to tell the answer to Buy from a purchase that comes through on its own.
    /// </summary>
    string? _currentPurchaseSku;

    public PurchasesAndroidBinding(IPlatformLogger logger)
        : this(logger, Game.Current, DesktopLayer.Current.Library<IAndroidNativeBridge>(() => new DesktopBillingBridge())) { }

    /// <param name="activity">The running application, over which the plug-in shows its dialogs.</param>
    public PurchasesAndroidBinding(IPlatformLogger logger, object activity, IAndroidNativeBridge androidNative)
    {
        (_logger, _activity, _androidNative) = (logger, activity, androidNative);
        // Done after the fields are set, since messages can come in from here on. If a listener
        // exists already, it keeps its first observer, and this binding hears no messages.
        BillingListener.CreateWithObserver(this);
    }

    public event Action<TransactionEventArgs>? PurchaseFinished;
    public event Action<RestoreEventArgs>? PurchasesRestored;
    public event Action<PurchaseEventArgs>? ProductsUpdated;
    public event Action<PurchaseEventArgs>? NativeInitialized;
    /// <summary>
    /// Raised for a success that no call of Buy is waiting for, such as a payment that was first
    /// reported as pending.
    /// </summary>
    public event Action<Purchase>? PendingPurchaseSucceeded;

    public void Initialize(
        IReadOnlyList<ProductConfiguration> productsList, string[] enabledServices, Action? onSuccess, Action<PurchaseError>? onFailure)
    {
        string[] skus = [.. productsList.Select(product => product.Sku)];
        // A subset of the list above: with a consumable "gold" and a subscription "vip", skus has
        // both and consumables only "gold".
        string[] consumables =
            [.. productsList.Where(product => product.ProductType == ProductType.ConsumableInAppPurchase).Select(product => product.Sku)];
        // Subscribed before the call, so that an answer which comes during it isn't missed.
        NativeInitialized += Started;
        Ask<PurchaseEventArgs>(Started, "Init", _activity, skus, consumables, enabledServices, false);
        _logger.LogDebug("Purchases Android initialized");

        void Started(PurchaseEventArgs args)
        {
            // Taken off before anything else, so that it won't hear the message of a later
            // Initialize.
            NativeInitialized -= Started;
            if (!args.Success)
            {
                onFailure?.Invoke(new(PurchaseErrorType.FailedToInitialize, args.ErrorMessage));
                return;
            }
            // A started plug-in is only half the way: onSuccess waits until the products are
            // loaded too.
            ProductsUpdated += Listed;
            Ask<PurchaseEventArgs>(Listed, "UpdateProducts");
        }

        void Listed(PurchaseEventArgs args)
        {
            ProductsUpdated -= Listed;
            if (args.Success)
                onSuccess?.Invoke();
            else
                onFailure?.Invoke(new(PurchaseErrorType.ProductsRetrievalFailed, args.ErrorMessage));
        }
    }

    public void SetPlayerId(string? playerId)
    {
        // A blank id isn't passed on, so this can't be used to clear one that was set earlier.
        if (!string.IsNullOrWhiteSpace(playerId))
            _androidNative.CallStatic("SetCustomPlayerId", playerId);
    }

    public void SetPayload(IDictionary<string, string?>? payload)
    {
        OrderedDictionary<string, string> map = [];
        foreach ((string key, string? value) in payload ?? Enumerable.Empty<KeyValuePair<string, string?>>())
        {
            // Entries with an empty key or value are left out: of a=1 and b="" only a=1 is sent.
            if (!string.IsNullOrEmpty(key) && !string.IsNullOrEmpty(value))
                map[key] = value;
        }
        // Sent even when nothing is left, so null and an empty payload both arrive as an empty
        // map.
        _androidNative.CallStatic("SetCustomPayload", map);
    }

    public void BuyProduct(PurchaseParams purchaseParams, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure) =>
        Buy("BuyProduct", purchaseParams, onSuccess, onFailure);

    /// <summary>
    /// The id to replace goes last, after the purchase location, and is passed even when it is
    /// null, so the plug-in's method gets four arguments in any case.
    /// </summary>
    public void BuySubscription(PurchaseParams purchaseParams, string? idToReplace, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure) =>
        Buy("BuySubscription", purchaseParams, onSuccess, onFailure, idToReplace);

    public void RestorePurchases(Action<IReadOnlyList<RestoredPurchase>>? onSuccess, Action<PurchaseError>? onFailure)
    {
        PurchasesRestored += Restored;
        Ask<RestoreEventArgs>(Restored, "RestorePurchases");

        void Restored(RestoreEventArgs args)
        {
            PurchasesRestored -= Restored;
            // A success without a list gives an empty one, never null. A failure gets a fixed
            // text, and the plug-in's own message is not passed on.
            if (args.Success)
                onSuccess?.Invoke(args.RestoredPurchases ?? []);
            else
                onFailure?.Invoke(new(PurchaseErrorType.PurchaseRestoreFailed, "Failed to restore purchases"));
        }
    }

    public List<ProductInfo>? GetProductsList()
    {
        string? list = _androidNative.CallStatic<string>("GetProductsList");
        // Entries are separated by "|", and those that can't be read as a valid product are
        // dropped. The list may thus be empty, while null means that the plug-in gave no text.
        if (!string.IsNullOrWhiteSpace(list))
            return [.. list.Split('|').Select(entry => ProductInfo.DeserializeProductInfo(entry, _logger)).Where(product => product.IsValid)];
        _logger.LogError("Purchases: products list not found.");
        return null;
    }

    void Buy(
        string method, PurchaseParams purchaseParams, Action<Purchase>? onSuccess, Action<PurchaseError>? onFailure, params object?[] more)
    {
        PurchaseFinished += Finished;
        // Set before the call, because a success that arrives during it would otherwise be taken
        // for a pending purchase.
        _currentPurchaseSku = purchaseParams.Sku;
        Ask<TransactionEventArgs>(Finished, method, [_activity, purchaseParams.Sku, purchaseParams.PurchaseLocation, .. more]);

        void Finished(TransactionEventArgs args)
        {
            // Before the callbacks, which may begin the next purchase.
            PurchaseFinished -= Finished;
            // From here on, another success for the same product is raised as a pending purchase.
            _currentPurchaseSku = null;
            if (args.Success)
                onSuccess?.Invoke(new(args.Sku, args.OrderId));
            else
                onFailure?.Invoke(new(args.Error ?? PurchaseErrorType.PaymentFailed, args.ErrorMessage));
        }
    }

    /// <summary>Calls for something whose end a later message tells. After a call that throws none will, so the listener is told of that.</summary>
    void Ask<T>(Action<T> listener, string method, params object?[] args) where T : PurchaseEventArgs, new()
    {
        try
        {
            _androidNative.CallStatic(method, args);
        }
        catch (Exception error)
        {
            // Called directly and not through the event, so only this call's listener hears it,
            // and it unsubscribes as it would after a message. The failure callback therefore runs
            // before the method that asked has returned.
            listener(new() { ErrorMessage = error.Message });
        }
    }
}
