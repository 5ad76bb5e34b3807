namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyItem"/>
public sealed record Item(string ItemInfoId, IReadOnlyDictionary<string, object?>? CustomFields = null) : IReadOnlyItem;
