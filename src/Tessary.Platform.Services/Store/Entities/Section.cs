namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlySection"/>
public sealed record Section(string? Id, IReadOnlyDictionary<string, object?>? Metadata) : IReadOnlySection;
