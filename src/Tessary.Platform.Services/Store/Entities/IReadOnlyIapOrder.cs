namespace Tessary.Platform.Store.Entities;

/// <summary>An order that was paid with real money.</summary>
public interface IReadOnlyIapOrder : IReadOnlyOrder
{
    /// <summary>The billing platform's id of the order.</summary>
    string? TransactionId { get; }

    string? Sku { get; }
}
