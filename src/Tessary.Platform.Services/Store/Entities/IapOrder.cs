namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyIapOrder"/>
public sealed record IapOrder : Order, IReadOnlyIapOrder
{
    public string? TransactionId { get; init; }
    public string? Sku { get; init; }
}
