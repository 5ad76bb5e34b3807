using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Cache;

/// <summary>The cache for those who change it.</summary>
interface IStoreCache : IReadOnlyStoreCache
{
    new IReadOnlyStoreContent StoreContent { get; set; }
    new IReadOnlyPendingOrders PendingOrders { get; set; }

    /// <summary>By one, whether it is limited or not, until the next catalogue comes.</summary>
    /// <exception cref="ProductNotFound">There is none of this id.</exception>
    void DecreaseProductSupply(string productId);
}
