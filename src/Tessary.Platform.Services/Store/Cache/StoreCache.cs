using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Cache;

/// <summary>Keeps the catalogue and the pending orders in memory.</summary>
sealed class StoreCache : IStoreCache
{
    public IReadOnlyStoreContent StoreContent { get; set; } = new StoreContent();
    public IReadOnlyPendingOrders PendingOrders { get; set; } = new PendingOrders();

    public IReadOnlyProduct GetProduct(string productId) =>
        StoreContent.Products.FirstOrDefault(product => product.Id == productId) ?? throw new ProductNotFound(productId);

    public IEnumerable<IReadOnlyProduct> GetAllProducts() => StoreContent.Products.ToList();

    public void DecreaseProductSupply(string productId) => ((Product)GetProduct(productId)).Supply--;
}
