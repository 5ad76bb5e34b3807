namespace Tessary.Platform.Store.Entities;

/// <summary>The whole catalogue.</summary>
public interface IReadOnlyStoreContent
{
    IReadOnlyDictionary<string, IReadOnlyProductSku> ProductSkus { get; }
    IEnumerable<IReadOnlySection> Sections { get; }

    /// <summary>In the service's order.</summary>
    IEnumerable<IReadOnlyProduct> Products { get; }

    IReadOnlyRefundConversion RefundConversion { get; }
}
