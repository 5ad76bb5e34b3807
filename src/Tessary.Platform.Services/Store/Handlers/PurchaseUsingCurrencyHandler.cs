/*
 * Asks the service to buy one product for currencies, and encodes the content it answers with for
 * the caller.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IPurchaseUsingCurrencyHandler"/>
sealed class PurchaseUsingCurrencyHandler(IPlatformNetworking networking, IStoreEncoder encoder) : IPurchaseUsingCurrencyHandler
{
    readonly ServiceRouteProvider _routes = new(ServiceRouteProvider.DefaultHost);

    /// <summary>
    /// Only the product's id is sent, not its price. The single attempt matters because a repeat
    /// after a lost answer could buy twice.
    /// </summary>
    public void BuyProduct(IReadOnlyProduct product, Action<IReadOnlyContent>? success, Action<Error>? failure) =>
        new ServiceCall<BuyProductResponse>(networking, _routes.BuyProductRoute(), new BuyProductRequest(product.Id))
        {
            Options = ServiceCall.SingleAttempt,
        }.Ask(answer => encoder.ToEntity(ServiceCall.Required(answer.Content)), success, failure);
}
