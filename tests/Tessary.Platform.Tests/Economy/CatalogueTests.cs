/*
 * Checks how the store reads its service's answers: the parsed catalogue, the refund currency a
 * real price is worth, and the error made from a failed answer. One test opens the whole platform
 * through the base class against the scripted shop and inspects the loaded content. The others
 * call a converter or handler directly, with a cache or response made by hand or with just the
 * platform's network client.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Tests.Economy;

public sealed class CatalogueTests : EconomyTest
{
    [Fact]
    public void The_catalogue_is_read_as_the_service_means_it()
    {
        // The added second sku.quiet shows that the first entry of a SKU wins: its price stays
        // 0.99 and does not become 7. The route has to be changed before Open, which loads the
        // catalogue.
        Shop.Break(CatalogueRoute, new(200, ShopServer.Catalogue.Replace("1.5}]", """1.5}, {"sku": "sku.quiet", "referencePrice": 7}]""")));
        Open();

        IReadOnlyStoreContent content = Store.GetStoreContent()!;
        Dictionary<string, IReadOnlyProduct> products = content.Products.ToDictionary(product => product.Id);

        Assert.Equal(["sku.pearls", "sku.quiet", "sku.club"], content.ProductSkus.Keys);
        // The reference price passes through a float, so 0.99 comes back as the double
        // 0.9900000095367432.
        Assert.Equal(new ProductSku("0.99", "$0.99", 0.9900000095367432, IsNonConsumable: true), content.ProductSkus["sku.quiet"]);
        Assert.Equal(["pearl-bag", "quiet", "club"], content.Products.Where(product => product.IsIap).Select(product => product.Id));
        Assert.Equal("club", content.Products.Single(product => product.IsSubscription).Id);
        Assert.Equal(("$4.99", null), (products["pearl-bag"].FallbackPrice, products["potion"].FallbackPrice));
        // Currencies missing from a price stay null, whereas items missing from a content become
        // an empty list.
        Assert.Null(products["pearl-bag"].Price.Currencies);
        Assert.Empty(products["pearl-bag"].Content.Items!);
        Assert.Equal(3L, products["potion"].Content.Items!.Single().CustomFields!["level"]);
        Assert.Equal(new List<object?> { "new" }, content.Sections.First().Metadata!["tags"]);
        // Midnight at +01:00 is 23:00 UTC on the day before.
        Assert.Equal(new DateTimeOffset(2029, 12, 31, 23, 0, 0, TimeSpan.Zero), products["lantern"].AvailabilityStart);
        Assert.Equal(default, products["potion"].AvailabilityEnd);
    }

    /// <summary>
    /// The price is divided by what one unit of the currency is worth: 1.25 / 0.5 = 2.5 gives 2,
    /// and 1.75 / 0.5 = 3.5 gives 4. These numbers are exact in binary, so the halves are true
    /// halves. A worth of zero yields no currency at all.
    /// </summary>
    [Theory]
    [InlineData(1.25, 0.5, "gems=2")]
    [InlineData(1.75, 0.5, "gems=4")]
    [InlineData(1.75, 0, "")]
    public void Real_money_is_reported_in_the_refund_currency_with_halves_rounded_to_even(double price, double worth, string expected)
    {
        var cache = new StoreCache
        {
            StoreContent = new StoreContent
            {
                Products = [new Product { Id = "bag", Price = new Price { Sku = "sku" } }],
                ProductSkus = new Dictionary<string, IReadOnlyProductSku> { ["sku"] = new ProductSku("", null, price, false) },
                RefundConversion = new RefundConversion("gems", worth),
            },
        };

        Assert.Equal(expected, Shopper.Text(PurchaseInfoEvent.ConvertReferencePriceToCurrency(cache, "bag")));
    }

    [Fact]
    public void Store_and_wallet_describe_a_failed_answer_each_in_its_way()
    {
        var plain = new PlatformNetworkResponse<string>(null, "gone"u8.ToArray(), 404, new("ProtocolError"));
        const string Common = "Error: [ResponseError] ProtocolError\n- statusCode: 404\n- response: gone";

        // Without a deserialization exception the store leaves that line out, while the wallet
        // writes it with nothing behind the colon.
        Assert.Equal(Common, HandlerUtils.ConvertResponseErrorToStoreError(plain)!.ToString());
        Assert.Equal(
            $"{Common}\n- deserializationException: ",
            Tessary.Platform.Wallet.Handlers.HandlerUtils.ConvertResponseErrorToWalletError(plain)!.ToString());
        Assert.Equal(
            $"{Common}\n- deserializationException: System.IO.IOException: torn",
            HandlerUtils.ConvertResponseErrorToStoreError(plain with { DeserializationException = new IOException("torn") })!.ToString());
        // The error decides, not the status: a 404 without one gives null.
        Assert.Null(HandlerUtils.ConvertResponseErrorToStoreError(plain with { Error = null }));
    }

    [Fact]
    public void Parts_of_the_catalogue_can_be_fetched_without_a_store()
    {
        var handler = new StoreConfigurationHandler(Platform.NetworkClient, new StoreEncoder(), Platform.Logger);

        Assert.Equal([new("sku.club")], Game.Answer<List<Subscription>>(answer => handler.RequestStoreSubscriptions(answer, Fail)));
        Assert.Equal(
            ["gear", "sale"], Game.Answer<List<Section>>(answer => handler.RequestStoreSections(answer, Fail)).Select(section => section.Id));
        // The float is widened to a double here, just as the parsed value was, so the double
        // literal 0.01 would not be equal.
        Assert.Equal(
            new RefundConversion("gems", 0.01f),
            Game.Answer<IReadOnlyRefundConversion>(answer => handler.RequestStoreRefundConversion(answer, Fail)));
    }
}
