namespace Tessary.Platform.Purchases;

/// <summary>The kinds of <see cref="PurchaseError"/>.</summary>
public enum PurchaseErrorType
{
    AlreadyInitialized,
    NotInitialized,
    FailedToInitialize,
    ProductsRetrievalFailed,
    UserCanceled,
    ProductNotLoaded,
    PaymentFailed,
    PurchasePending,
    ProductAlreadyOwned,
    PurchaseRestoreFailed,
}
