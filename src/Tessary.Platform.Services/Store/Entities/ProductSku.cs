namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyProductSku"/>
public sealed record ProductSku(string Price, string? Fallback, double ReferencePrice, bool IsNonConsumable) : IReadOnlyProductSku;
