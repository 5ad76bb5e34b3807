/*
 * Wraps the claim request in logging and analytics, and encodes the claimed content for the
 * caller. Null fields of the order become empty strings for log and events, while the handler gets
 * the order as it came.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Store.Analytics;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;

namespace Tessary.Platform.Store.Providers;

/// <summary>Claims one paid order and reports it. Its events carry the transaction's id as that of the order, too.</summary>
sealed class ClaimProductOrderProvider(
    IClaimProductOrderHandler handler, IStoreEncoder encoder, IPlatformLogger logger, IAnalyticsSender analyticsSender) : IClaimProductOrderProvider
{
    public void ClaimProductOrder(IReadOnlyIapOrder order, Action<IReadOnlyContent>? success, Action<Error>? failure)
    {
        (string id, string sku, string productId) = (order.TransactionId ?? "", order.Sku ?? "", order.ProductId ?? "");
        logger.LogDebug($"Claiming ProductOrder: TransactionID: {id}, SKU: {sku}, ProductID: {productId}");
        analyticsSender.ClaimProductOrderStarted(id, sku, productId, id);
        handler.ClaimProductOrder(
            order,
            content =>
            {
                // The caller gets the content first; the success event follows only if neither the
                // encoding nor the callback throws.
                success?.Invoke(encoder.ToEntity(content));
                analyticsSender.ClaimProductOrderSucceeded(id, sku, productId, id);
            },
            error =>
            {
                // Reported before the caller's code runs, so a callback that throws can't suppress
                // the failure event.
                analyticsSender.ClaimProductOrderFailed(id, sku, productId, id, error.Code ?? "", error.Message ?? "");
                failure?.Invoke(error);
            });
    }
}
