/*
 * Answers the billing calls with failures in the plug-in's own message forms, so that they pass
 * through the listener and the binding like real ones. Methods without a case here do nothing, and
 * a call for a value gets the default, which the binding takes as a missing products list.
 */
namespace Tessary.Platform.Purchases.Android;

/// <summary>There is no shop on a desktop, and this says so: it doesn't start, lists nothing and sells nothing.</summary>
sealed class DesktopBillingBridge : IAndroidNativeBridge
{
    const string NoShop = "There is no shop on this computer.";

    public void CallStatic(string methodName, params object?[] args)
    {
        switch (methodName)
        {
            case "Init":
                Answer(listener => listener.onBillingStarted("false"));
                break;
            case "UpdateProducts":
                Answer(listener => listener.onProductsUpdateFinished("false"));
                break;
            case "BuyProduct" or "BuySubscription":
                // Reads "FAILED;There is no shop on this computer.", which the binding splits into
                // the kind of failure and its message.
                Answer(listener => listener.onPurchaseError($"{PurchaseResult.FAILED};{NoShop}"));
                break;
            case "RestorePurchases":
                Answer(listener => listener.onPurchasesRestoreFinished($$"""{"Success":false,"ErrorMessage":"{{NoShop}}"}"""));
                break;
        }
    }

    public T? CallStatic<T>(string methodName, params object?[] args) => default;

    static void Answer(Action<BillingListener> message)
    {
        if (BillingListener.Instance is { } listener)
            Deliver(listener).Drop(listener);

        async Task Deliver(BillingListener to)
        {
            // The caller gets to finish its own work before the answer arrives, as it would with
            // the plug-in.
            await Frame.Next(to.Token);
            message(to);
        }
    }
}
