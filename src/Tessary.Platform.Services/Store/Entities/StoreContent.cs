/*
 * Bundles the catalogue's SKUs, sections, products and refund conversion, each starting as an
 * empty or default value, so a fresh instance has no null parts.
 */
namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyStoreContent"/>
public sealed record StoreContent : IReadOnlyStoreContent
{
    public IReadOnlyDictionary<string, IReadOnlyProductSku> ProductSkus { get; init; } = new OrderedDictionary<string, IReadOnlyProductSku>();
    public IEnumerable<IReadOnlySection> Sections { get; init; } = [];
    public IEnumerable<IReadOnlyProduct> Products { get; init; } = [];
    public IReadOnlyRefundConversion RefundConversion { get; init; } = new RefundConversion();
}
