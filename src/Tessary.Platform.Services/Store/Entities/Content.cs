namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyContent"/>
public sealed record Content(IReadOnlyDictionary<string, long>? Currencies = null, IEnumerable<IReadOnlyItem>? Items = null) : IReadOnlyContent;
