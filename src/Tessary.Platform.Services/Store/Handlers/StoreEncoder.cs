/*
 * Turns the service's models into the store's entities. A catalogue is encoded from the whole down
 * to its parts, and the SKU lists are passed along so that each product can look up its fallback
 * price and whether it is a subscription. Orders get their kind from the nested model they carry,
 * and are then sorted into lists by type. Vital parts go through Required, while other gaps become
 * empty values or stay null. The encoder holds no state, so any instance serves as well as
 * another.
 */
using System.Globalization;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <inheritdoc cref="IStoreEncoder"/>
sealed class StoreEncoder : IStoreEncoder
{
    public PendingOrders ToEntity(IEnumerable<Models.Order> orders)
    {
        (List<IapOrder> iapOrders, List<MetagameOrder> metagameOrders) = ToEntities(orders);
        return new() { IapOrders = iapOrders, MetagameOrders = metagameOrders };
    }

    public StoreContent ToEntity(Models.StoreContent content)
    {
        // Checked once, then used both for the SKU map and for the lookup in each product.
        Models.ProductSku[] skus = ServiceCall.Required(content.ProductSkus);
        return new()
        {
            ProductSkus = ToEntity(skus),
            Sections = [.. ServiceCall.Required(content.Sections).Select(ToEntity)],
            Products = [.. ServiceCall.Required(content.Products).Select(product => ToEntity(product, skus, content.SubscriptionSkus ?? []))],
            RefundConversion = ToEntity(ServiceCall.Required(content.RefundConversion)),
        };
    }

    public Section ToEntity(Models.Section section) => new(section.Id, section.Metadata);

    /// <summary>
    /// Initializers run in the order written, so Price must stay above FallbackPrice and
    /// IsSubscription: its Required check comes before they read the price's SKU. A SKU that isn't
    /// listed leaves the fallback null.
    /// </summary>
    public Product ToEntity(Models.Product product, IEnumerable<Models.ProductSku> skus, IEnumerable<Models.SubscriptionSku> subscriptions) => new()
    {
        Id = product.Id ?? "",
        SectionIds = product.SectionIds,
        Type = product.Type,
        Price = ToEntity(ServiceCall.Required(product.Price)),
        FallbackPrice = skus.FirstOrDefault(sku => sku.Sku == product.Price.Sku)?.FallbackPrice,
        Content = ToEntity(ServiceCall.Required(product.Content)),
        Metadata = product.Metadata,
        IsSubscription = subscriptions.Any(subscription => subscription.Sku == product.Price.Sku),
        IsSupplyLimited = product.IsSupplyLimited,
        IsTimeLimited = product.IsTimeLimited,
        InitialSupply = product.InitialSupply,
        Supply = product.Supply,
        AvailabilityStart = ToMoment(product.AvailabilityStartTime),
        AvailabilityEnd = ToMoment(product.AvailabilityEndTime),
    };

    public List<Subscription> ToEntity(IEnumerable<Models.SubscriptionSku>? subscriptionSkus) =>
        [.. (subscriptionSkus ?? []).Select(subscription => new Subscription(subscription.Sku))];

    public IReadOnlyRefundConversion ToEntity(Models.RefundConversion conversion) =>
        new RefundConversion(conversion.Currency, conversion.RealMoneyValue);

    /// <summary>
    /// Missing items become an empty array, whereas missing currencies are passed on as they are.
    /// </summary>
    public Content ToEntity(Models.Content content) => new(content.Currencies, (content.Items ?? []).Select(ToEntity).ToArray());

    public Item ToEntity(Models.Item item) => new(item.ItemInfoId ?? "", item.CustomFields);

    public IReadOnlyDictionary<string, IReadOnlyProductSku> ToEntity(IEnumerable<Models.ProductSku> skus)
    {
        OrderedDictionary<string, IReadOnlyProductSku> map = [];
        // Arguments are evaluated before TryAdd decides, so a duplicate is still encoded and then
        // dropped, and an entry without a name fails the whole map. The map keeps the order in
        // which the service listed the SKUs.
        foreach (Models.ProductSku sku in skus)
            map.TryAdd(ServiceCall.Required(sku.Sku), ToEntity(sku));
        return map;
    }

    /// <summary>
    /// The price text is the bare number in the current culture, without a currency sign: 4.99
    /// reads "4,99" under German settings.
    /// </summary>
    public ProductSku ToEntity(Models.ProductSku sku) =>
        new(sku.ReferencePrice.ToString(CultureInfo.CurrentCulture), sku.FallbackPrice, sku.ReferencePrice, sku.NonConsumable);

    /// <summary>
    /// Copies the currencies in their order. Null stays null here and replaces the empty dictionary
    /// that Price would start with.
    /// </summary>
    public Price ToEntity(Models.Price price) => new()
    {
        Sku = price.Sku,
        Currencies = price.Currencies is { } currencies ? new OrderedDictionary<string, long>(currencies) : null,
    };

    /// <summary>
    /// The real-money case is tested first, so it wins if a model carries both parts. With neither,
    /// the result is a plain Order, which ToEntities leaves out of both lists.
    /// </summary>
    public Order ToEntity(Models.Order order) => order switch
    {
        { IapOrder: not null } => ToEntity<IapOrder>(order),
        { MetagameOrder: not null } => ToEntity<MetagameOrder>(order),
        _ => ToEntity<Order>(order),
    };

    public T ToEntity<T>(Models.Order order) where T : Order, new()
    {
        // Held as Order so that the next line can test the runtime type. The copy made by "with"
        // keeps that type, so the cast back to T holds.
        Order entity = new T { Id = order.Id, ProductId = order.ProductId, IsClaimed = order.Claimed };
        // T may be IapOrder for a model without that part; transaction id and SKU are then null.
        return (T)(entity is IapOrder paid ? paid with { TransactionId = order.IapOrder?.TransactionId, Sku = order.IapOrder?.Sku } : entity);
    }

    public (List<IapOrder> IapOrders, List<MetagameOrder> MetagameOrders) ToEntities(IEnumerable<Models.Order> orders)
    {
        // Encoded into an array once, as the two filters below would otherwise each encode the
        // orders again.
        Order[] all = [.. orders.Select(ToEntity)];
        return ([.. all.OfType<IapOrder>()], [.. all.OfType<MetagameOrder>()]);
    }

    /// <summary>
    /// A null or empty text gives the default value and never reaches Parse, which throws on text
    /// it can't read.
    /// </summary>
    static DateTimeOffset ToMoment(string? text) => string.IsNullOrEmpty(text) ? default : DateTimeOffset.Parse(text, CultureInfo.CurrentCulture);
}
