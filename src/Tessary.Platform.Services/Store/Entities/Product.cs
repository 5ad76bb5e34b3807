/*
 * Carries one catalogue entry with its price, content, supply and availability window, and derives
 * from the price whether it is bought with real money.
 */
namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyProduct"/>
public sealed class Product : IReadOnlyProduct
{
    public string Id { get; init; } = "";
    public string[]? SectionIds { get; init; }
    public string? Type { get; init; }
    public IReadOnlyPrice Price { get; init; } = new Price();
    public string? FallbackPrice { get; init; }
    public IReadOnlyContent Content { get; init; } = new Content();
    public IReadOnlyDictionary<string, object?>? Metadata { get; init; }
    public bool IsSubscription { get; init; }
    public bool IsSupplyLimited { get; init; }
    public bool IsTimeLimited { get; init; }
    public int InitialSupply { get; init; }
    /// <summary>
    /// Settable, unlike the init-only properties, so the count can change on an instance that is
    /// already in use.
    /// </summary>
    public int Supply { get; set; }
    public DateTimeOffset AvailabilityStart { get; init; }
    public DateTimeOffset AvailabilityEnd { get; init; }

    [Obsolete("Please, use SectionIds instead")]
    public string? SectionId => SectionIds?.FirstOrDefault();

    /// <summary>
    /// The SKU alone decides: a price with both a SKU and currencies still counts as real money.
    /// </summary>
    public bool IsIap => !string.IsNullOrEmpty(Price.Sku);
}
