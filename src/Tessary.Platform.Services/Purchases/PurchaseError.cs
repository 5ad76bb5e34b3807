namespace Tessary.Platform.Purchases;

/// <summary>Why the start, a purchase or a restoration failed.</summary>
public sealed record PurchaseError(PurchaseErrorType Error, string? Reason)
{
    public override string ToString() => $"{Error}: {Reason}";
}
