namespace Tessary.Platform.Purchases.Android;

/// <summary>The ends of a payment, in the plug-in's own spelling.</summary>
enum PurchaseResult
{
    SUCCESS,
    SKU_INVALID,
    FAILED,
    PRODUCT_ALREADY_OWNED,
    RECEIPT_INVALID,
    USER_CANCELED,
    PURCHASE_PENDING,
}
