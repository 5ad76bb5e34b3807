/*
 * Logs the product and hands a currency purchase to the handler with the caller's callbacks
 * unchanged; charging and granting happen elsewhere, in PurchaseProvider.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;

namespace Tessary.Platform.Store.Providers;

/// <inheritdoc cref="IPurchaseUsingCurrencyProvider"/>
sealed class PurchaseUsingCurrencyProvider(IPlatformLogger logger, IPurchaseUsingCurrencyHandler handler) : IPurchaseUsingCurrencyProvider
{
    public void BuyProduct(IReadOnlyProduct product, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        logger.LogDebug($"Buying product {product.Id} using currencies.");
        handler.BuyProduct(product, success, failure);
    }
}
