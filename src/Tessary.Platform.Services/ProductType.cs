namespace Tessary.Platform;

/// <summary>The kinds of things that the billing platform sells. The numbers are stored.</summary>
public enum ProductType
{
    ConsumableInAppPurchase,
    NonConsumableInAppPurchase,
    Subscription,
}
