namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyPendingOrders"/>
public sealed record PendingOrders : IReadOnlyPendingOrders
{
    public List<IapOrder> IapOrders { get; init; } = [];
    public List<MetagameOrder> MetagameOrders { get; init; } = [];

    public IEnumerable<IReadOnlyIapOrder> GetIapOrders() => IapOrders;

    public IEnumerable<IReadOnlyMetagameOrder> GetMetagameOrders() => MetagameOrders;
}
