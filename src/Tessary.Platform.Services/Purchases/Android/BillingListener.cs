namespace Tessary.Platform.Purchases.Android;

/// <summary>Where the billing plug-in's messages arrive. It finds object and methods by name, so both are spelled as it wants them.</summary>
sealed class BillingListener : Component
{
    public const string ObjectName = "KVRBillingManagerBinding";

    IBillingObserver? _billingObserver;

    public static BillingListener? Instance => Game.Current.World.Find<BillingListener>();

    /// <summary>A game has one listener: the first observer stays, and later calls do nothing.</summary>
    public static void CreateWithObserver(IBillingObserver observer)
    {
        if (Instance is null)
            Game.Current.Scenes.Persistent.Child(ObjectName).Add<BillingListener>().SetObserver(observer);
    }

    public void SetObserver(IBillingObserver observer) => _billingObserver = observer;

    public void onProductsUpdateFinished(string text) => _billingObserver?.OnProductsUpdateFinished(text);

    public void onPurchasesRestoreFinished(string text) => _billingObserver?.OnPurchasesRestoreFinished(text);

    public void onBillingStarted(string text) => _billingObserver?.OnBillingStarted(text);

    public void onPurchaseSuccess(string text) => _billingObserver?.OnPurchaseSuccess(text);

    public void onPurchaseError(string text) => _billingObserver?.OnPurchaseError(text);

    public void onException(string text) => _billingObserver?.OnException(text);

    /// <summary>The plug-in sends it, and nobody here needs it.</summary>
    public void onSubscriptionExpirationUpdated(string text) { }
}
