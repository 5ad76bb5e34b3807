namespace Tessary.Platform.Store.Entities;

/// <summary>The orders that wait to be claimed, by kind.</summary>
public interface IReadOnlyPendingOrders
{
    IEnumerable<IReadOnlyIapOrder> GetIapOrders();

    IEnumerable<IReadOnlyMetagameOrder> GetMetagameOrders();
}
