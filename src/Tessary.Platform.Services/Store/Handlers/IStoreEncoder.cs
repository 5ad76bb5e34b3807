using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <summary>Makes entities of what the service sent, and throws where that lacks something vital.</summary>
interface IStoreEncoder
{
    PendingOrders ToEntity(IEnumerable<Models.Order> orders);

    StoreContent ToEntity(Models.StoreContent content);

    Section ToEntity(Models.Section section);

    Product ToEntity(Models.Product product, IEnumerable<Models.ProductSku> skus, IEnumerable<Models.SubscriptionSku> subscriptions);

    List<Subscription> ToEntity(IEnumerable<Models.SubscriptionSku>? subscriptionSkus);

    IReadOnlyRefundConversion ToEntity(Models.RefundConversion conversion);

    Content ToEntity(Models.Content content);

    Item ToEntity(Models.Item item);

    /// <summary>Of two with the same name, the first counts.</summary>
    IReadOnlyDictionary<string, IReadOnlyProductSku> ToEntity(IEnumerable<Models.ProductSku> skus);

    ProductSku ToEntity(Models.ProductSku sku);

    Price ToEntity(Models.Price price);

    /// <summary>An order of the kind that the model tells.</summary>
    Order ToEntity(Models.Order order);

    T ToEntity<T>(Models.Order order) where T : Order, new();

    /// <summary>Sorts orders by their kind, and drops those that have none.</summary>
    (List<IapOrder> IapOrders, List<MetagameOrder> MetagameOrders) ToEntities(IEnumerable<Models.Order> orders);
}
