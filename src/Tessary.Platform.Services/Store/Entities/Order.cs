namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyOrder"/>
public record Order : IReadOnlyOrder
{
    public string? Id { get; init; }
    public string? ProductId { get; init; }
    public bool IsClaimed { get; init; }
}
