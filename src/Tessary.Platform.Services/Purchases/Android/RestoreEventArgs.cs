namespace Tessary.Platform.Purchases.Android;

/// <summary>How a restoration has ended. The plug-in sends it as JSON with these very names.</summary>
sealed record RestoreEventArgs : PurchaseEventArgs
{
    public List<RestoredPurchase>? RestoredPurchases { get; init; }
}
