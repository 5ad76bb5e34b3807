namespace Tessary.Platform.Store.Entities;

/// <summary>A SKU that is paid again and again.</summary>
public interface IReadOnlySubscription
{
    string? Sku { get; }
}
