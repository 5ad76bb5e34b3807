namespace Tessary.Platform.Purchases;

/// <summary>Something that was paid for, with the billing platform's id of the order.</summary>
public sealed record Purchase(string? Sku, string? OrderId);
