/*
 * Holds a price as amounts by currency together with an optional real-money SKU.
 */
namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyPrice"/>
public sealed record Price : IReadOnlyPrice
{
    public IReadOnlyDictionary<string, long>? Currencies { get; init; } = new OrderedDictionary<string, long>();
    public string? Sku { get; init; }
}
