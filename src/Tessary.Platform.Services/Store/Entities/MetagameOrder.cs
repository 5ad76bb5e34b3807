namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyMetagameOrder"/>
public sealed record MetagameOrder : Order, IReadOnlyMetagameOrder;
