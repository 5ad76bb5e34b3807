namespace Tessary.Platform.Purchases.Android;

/// <summary>Hears the billing plug-in's messages, each of which is one short text.</summary>
interface IBillingObserver
{
    void OnProductsUpdateFinished(string successString);

    void OnPurchasesRestoreFinished(string resultString);

    void OnBillingStarted(string successString);

    void OnPurchaseSuccess(string successString);

    void OnPurchaseError(string errorString);

    void OnException(string error);
}
