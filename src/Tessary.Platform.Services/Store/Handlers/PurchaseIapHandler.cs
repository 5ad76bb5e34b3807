/*
 * Posts a purchase intention made of product id and SKU; the answer holds nothing to read, so
 * success carries no value and only a failure is converted.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IPurchaseIapHandler"/>
sealed class PurchaseIapHandler(IPlatformNetworking networking) : IPurchaseIapHandler
{
    readonly ServiceRouteProvider _routes = new(ServiceRouteProvider.DefaultHost);

    public void IntentToBuy(string productId, string sku, Action? success, Action<Error>? failure) =>
        new ServiceCall<Empty>(networking, _routes.CreateIntentToBuyRoute(), new CreatePurchaseIntention(new(productId, sku))).Tell(success, failure);
}
