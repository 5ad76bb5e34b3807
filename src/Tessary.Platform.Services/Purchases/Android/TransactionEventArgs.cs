namespace Tessary.Platform.Purchases.Android;

/// <summary>How a payment has ended. Only a success names its SKU and order.</summary>
sealed record TransactionEventArgs : PurchaseEventArgs
{
    public string? Sku { get; init; }
    public string? OrderId { get; init; }
}
