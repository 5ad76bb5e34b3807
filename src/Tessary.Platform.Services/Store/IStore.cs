using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>The catalogue and buying from it. Each operation calls exactly one of its callbacks, on the main thread.</summary>
public interface IStore : IPlatformService
{
    /// <summary>Fetches the catalogue anew. The billing platform keeps the SKUs of the first one.</summary>
    void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure);

    /// <summary>The catalogue as it was last fetched, or null until the store has started.</summary>
    IReadOnlyStoreContent? GetStoreContent();

    void RequestPendingOrders(Action<IEnumerable<IReadOnlyOrder>>? success, Action<Error>? failure);

    /// <summary>The pending orders as they were last fetched, or null until the store has started.</summary>
    IEnumerable<IReadOnlyOrder>? GetPendingOrders();

    /// <summary>
    /// Claims all that was paid with real money and is still open: the way back for a payment that was completed late or whose claim failed.
    /// It grants nothing and returns no content, so the game must grant by <see cref="IReadOnlyOrder.ProductId"/>.
    /// But beware: an order whose first claim failed in <see cref="Buy"/> has been granted already.
    /// </summary>
    void ClaimPendingOrders(Action<IEnumerable<IReadOnlyOrder>>? success, Action<Error>? failure);

    /// <summary>
    /// Charges and grants first, and then tells the service. If that refuses or doesn't answer, charge and grant stay:
    /// after a failure ask the wallet for the balance, and don't simply buy again.
    /// </summary>
    /// <param name="success">Takes what the service says that it has delivered.</param>
    void Buy(PurchaseParams purchaseParams, Action<IReadOnlyContent>? success, Action<Error>? failure);
}
