namespace Tessary.Platform.Purchases;

/// <summary>What to buy, where in the game, and what shall travel with the payment.</summary>
public sealed record PurchaseParams(string Sku, string? PurchaseLocation, IDictionary<string, string?>? CustomMetadata = null)
{
    public IDictionary<string, string?> CustomMetadata { get; } = CustomMetadata ?? new OrderedDictionary<string, string?>();
}
