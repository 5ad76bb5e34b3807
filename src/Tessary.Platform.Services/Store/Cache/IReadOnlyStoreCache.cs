using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Cache;

/// <summary>The catalogue and the pending orders as they were last fetched.</summary>
interface IReadOnlyStoreCache
{
    IReadOnlyStoreContent StoreContent { get; }
    IReadOnlyPendingOrders PendingOrders { get; }

    /// <exception cref="ProductNotFound">There is none of this id.</exception>
    IReadOnlyProduct GetProduct(string productId);

    IEnumerable<IReadOnlyProduct> GetAllProducts();
}
