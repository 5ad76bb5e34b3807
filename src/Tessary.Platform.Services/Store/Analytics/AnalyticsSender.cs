/*
 * Turns the moments of purchases, order claims, real-money payments and catalogue updates into
 * protobuf messages for analytics. Each public method hands EventSender a lambda that builds one
 * message; it runs at once on the calling thread, and only the finished message is dispatched to
 * the main thread. Arguments may therefore change once the method has returned. A message that
 * can't be built is logged and dropped, and the caller carries on. No state is kept between
 * events, so their order and matching ids are up to the caller.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using Catalog.Modules.Wallet;
using Tessary.Platform.Analytics;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Threading;
using ContentMessage = Catalog.Modules.Shared.Content;
using Events = Catalog.Modules.Store;
using ItemMessage = Catalog.Modules.Inventory.Item;

namespace Tessary.Platform.Store.Analytics;

/// <inheritdoc cref="IAnalyticsSender"/>
sealed class AnalyticsSender(IAnalytics analytics, IPlatformThreading threading) : IAnalyticsSender
{
    // People read an item's fields as plain text, so "é" and "+" must stay what they are.
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// The calls below leave out the moment, so the name of the calling method stands in the
    /// warning when a message can't be built. Renaming a method changes that log text.
    /// </summary>
    readonly EventSender _events = new(analytics, threading);

    public void BuyProductAttempted(string productId, string purchaseId, AnalyticsPlacement? placement) =>
        _events.Send(() => new Events.BuyProductAttempted { PurchaseId = purchaseId, ProductId = productId, Placement = TextOf(placement) });

    /// <summary>
    /// A message's text field throws on null, so a missing supplementary id is sent as an empty
    /// text.
    /// </summary>
    public void BuyProductSucceeded(
        bool convertedCurrencies, string productId, string purchaseId, AnalyticsPlacement? placement, string? supplementaryIapProductId) =>
        _events.Send(() => new Events.BuyProductSucceeded
        {
            PurchaseId = purchaseId,
            OrderId = "not_implemented",
            ProductId = productId,
            Placement = TextOf(placement),
            ConvertedCurrencies = convertedCurrencies,
            SuplimentaryIapProductId = supplementaryIapProductId ?? "",
        });

    public void BuyProductFailed(string productId, string purchaseId, AnalyticsPlacement? placement, string? reason) =>
        _events.Send(() =>
            new Events.BuyProductFailed { PurchaseId = purchaseId, ProductId = productId, Placement = TextOf(placement), Reason = reason ?? "" });

    /// <summary>
    /// The ids are added to the message's own list while it is built. A single null id makes that
    /// throw, and the whole event is lost.
    /// </summary>
    public void StoreContentUpdated(IReadOnlyStoreContent storeContent) =>
        _events.Send(() => new Events.StoreContentUpdated { ProductIds = { storeContent.Products.Select(product => product.Id) } });

    /// <summary>
    /// CurrencyCost holds one currency, the first that the dictionary yields: a cost of only 100
    /// gold is sent as gold 100. A null or empty cost gives null, which leaves that field unset.
    /// </summary>
    public void PurchaseInfo(
        string productId, string purchaseId, string? sku, string transactionId, IReadOnlyContent content,
        IReadOnlyDictionary<string, long>? currencyCost, double skuReferencePrice) =>
        _events.Send(() => new Events.PurchaseInfo
        {
            ProductId = productId,
            PurchaseId = purchaseId,
            Sku = sku ?? "",
            TransactionId = transactionId,
            Content = EncodeContent(content),
            CurrencyCost = EncodeCurrencies(currencyCost).FirstOrDefault(),
            SkuReferencePrice = skuReferencePrice,
        });

    /// <summary>
    /// None of these texts has a fallback, so a null in any of them costs the event, though not the
    /// claim.
    /// </summary>
    public void ClaimProductOrderStarted(string orderId, string sku, string productId, string transactionId) =>
        _events.Send(() =>
            new Events.ClaimProductOrderStarted { OrderId = orderId, TransactionId = transactionId, ProductId = productId, Sku = sku });

    public void ClaimProductOrderSucceeded(string orderId, string sku, string productId, string transactionId) =>
        _events.Send(() =>
            new Events.ClaimProductOrderSucceeded { OrderId = orderId, TransactionId = transactionId, ProductId = productId, Sku = sku });

    public void ClaimProductOrderFailed(string orderId, string sku, string productId, string transactionId, string errorCode, string errorReason) =>
        _events.Send(() => new Events.ClaimProductOrderFailed
        {
            OrderId = orderId,
            TransactionId = transactionId,
            ProductId = productId,
            Sku = sku,
            ErrorReason = errorReason,
            ErrorCode = errorCode,
        });

    public void BuyProductStarted(string sku, AnalyticsPlacement? placement, string productId) =>
        _events.Send(() => new Events.BuyProductStarted { ProductId = productId, Sku = sku, Placement = TextOf(placement) });

    public void ConcurrentIapNotAllowed(string sku, string productId) =>
        _events.Send(() => new Events.ConcurrentIAPNotAllowed { ProductId = productId, Sku = sku });

    public void CreateIntentionToBuySucceeded(string sku, string productId) =>
        _events.Send(() => new Events.CreateIntentionToBuySucceeded { ProductId = productId, Sku = sku });

    public void CreateIntentionToBuyFailed(string sku, string productId, string errorCode, string errorReason) =>
        _events.Send(() =>
            new Events.CreateIntentionToBuyFailed { ProductId = productId, Sku = sku, ErrorReason = errorReason, ErrorCode = errorCode });

    public void IapStarted(string sku, string productId, AnalyticsPlacement? placement) =>
        _events.Send(() => new Events.IAPStarted { ProductId = productId, Sku = sku, Placement = TextOf(placement) });

    public void IapSucceeded(string sku, string productId, string transactionId) =>
        _events.Send(() => new Events.IAPSucceeded { ProductId = productId, Sku = sku, TransactionId = transactionId });

    public void IapFailed(string sku, string productId, string transactionId, string errorCode, string errorReason) =>
        _events.Send(() => new Events.IAPStoreFailed
        {
            ProductId = productId,
            Sku = sku,
            TransactionId = transactionId,
            ErrorReason = errorReason,
            ErrorCode = errorCode,
        });

    /// <summary>
    /// The sequence is enumerated here, on the calling thread, and copied into the message.
    /// </summary>
    public void InitializeIap(IEnumerable<string> skus) => _events.Send(() => new Events.InitializeIAP { Skus = { skus } });

    public void IapInitializationSucceeded() => _events.Send(() => new Events.IAPInitializationSucceeded());

    public void IapInitializationFailed(string errorCode, string errorReason) =>
        _events.Send(() => new Events.IAPInitializationFailed { ErrorReason = errorReason, ErrorCode = errorCode });

    static string TextOf(AnalyticsPlacement? placement) => placement?.Value ?? "";

    /// <summary>
    /// Null currencies or items become empty lists, because adding a null sequence to a repeated
    /// field throws.
    /// </summary>
    static ContentMessage EncodeContent(IReadOnlyContent content) =>
        new() { Currencies = { EncodeCurrencies(content.Currencies) }, Items = { content.Items?.Select(EncodeItem) ?? [] } };

    /// <summary>
    /// Lazy: the entries are made only as the caller enumerates them. Both callers do so while
    /// building their message, so an error here still ends in EventSender's log.
    /// </summary>
    static IEnumerable<WalletCurrency> EncodeCurrencies(IReadOnlyDictionary<string, long>? currencies) =>
        currencies?.Select(currency => new WalletCurrency { CurrencyType = currency.Key, Amount = currency.Value }) ?? [];

    /// <summary>
    /// Each item counts as one, so three equal items make three entries of amount 1. Null custom
    /// fields are written as the JSON text null, not as an empty text.
    /// </summary>
    static ItemMessage EncodeItem(IReadOnlyItem item) =>
        new() { ItemId = item.ItemInfoId, Amount = 1, CustomFields = JsonSerializer.Serialize(item.CustomFields, Readable) };
}
