namespace Tessary.Platform.Purchases.Android;

/// <summary>How a payment has ended. Only a success names its SKU and order.</summary>
sealed record TransactionEventArgs(string? Sku = null, string? OrderId = null) : PurchaseEventArgs;
