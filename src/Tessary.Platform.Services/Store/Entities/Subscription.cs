namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlySubscription"/>
public sealed record Subscription(string? Sku) : IReadOnlySubscription;
