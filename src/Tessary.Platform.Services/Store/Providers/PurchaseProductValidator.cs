/*
 * Looks a product up in the cached catalogue and turns a missing or sold-out one into an error.
 */
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Providers;

/// <summary>Whether a product is in the catalogue and not sold out.</summary>
static class PurchaseProductValidator
{
    /// <summary>
    /// One half of the pair is null. A limited product with a supply of 0 is refused, one with 1
    /// passes, and an unlimited one passes whatever its supply.
    /// </summary>
    public static (IReadOnlyProduct? Product, Error? Error) Validate(IReadOnlyStoreCache cache, string productId) => Find(cache, productId) switch
    {
        null => (null, Errors.ProductNotFound),
        { IsSupplyLimited: true, Supply: < 1 } => (null, Errors.ProductSupplyLimitReached),
        var product => (product, null),
    };

    public static IReadOnlyProduct? Find(IReadOnlyStoreCache cache, string productId) =>
        cache.GetAllProducts().FirstOrDefault(product => product.Id == productId);
}
