namespace Tessary.Platform.Purchases;

/// <summary>An earlier purchase, as the billing platform tells it.</summary>
public sealed record RestoredPurchase(string? Sku, string? OrderId);
