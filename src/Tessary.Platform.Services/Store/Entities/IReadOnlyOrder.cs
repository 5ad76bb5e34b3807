namespace Tessary.Platform.Store.Entities;

/// <summary>A purchase as the service keeps it until it is claimed.</summary>
public interface IReadOnlyOrder
{
    string? Id { get; }
    string? ProductId { get; }
    bool IsClaimed { get; }
}
