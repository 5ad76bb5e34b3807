/*
 * Drives one real-money payment from the declared intent to a single outcome. BuyProduct raises
 * the pending flag and asks the handler to declare the intent; only when that succeeds does Pay
 * register a Payment under its SKU and call the billing platform. The outcome returns through the
 * callbacks given to Buy or through the PendingPurchaseSucceeded event, and both routes meet in
 * End, which closes the payment before the caller hears of it. The flag spans the whole stretch,
 * so it has to come down on each way out, a refused intent included.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Purchases;
using Tessary.Platform.Store.Analytics;
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Store.Providers;

/// <summary>Announces a payment to the service and has the billing platform take it: one at a time, and however long the player needs.</summary>
sealed class PurchaseIapProvider : IPurchaseIapProvider
{
    public const string CustomPayloadKeyProductId = "__tessary_platform_productid";
    public const string CustomPayloadKeyTenantId = "__tessary_platform_tenantid";
    public const string CustomPayloadKeyAccountId = "__tessary_platform_accountid";

    readonly IPlatformIdentification _identification;
    readonly IAnalyticsSender _analyticsSender;
    readonly IPurchasesInternal _purchases;
    readonly IPlatformLogger _logger;
    readonly IPurchaseIapHandler _handler;
    readonly IPlatformThreading _threading;
    /// <summary>
    /// Holds payments between Pay and End, keyed by SKU, because the event brings only a Purchase
    /// and the callbacks must be found from it.
    /// </summary>
    readonly Dictionary<string, Payment> _buyCompletion = [];

    public PurchaseIapProvider(
        IPlatformIdentification identification, IAnalyticsSender analyticsSender, IPurchasesInternal purchases, IPlatformLogger logger,
        IPurchaseIapHandler handler, IPlatformThreading threading)
    {
        (_identification, _analyticsSender, _purchases) = (identification, analyticsSender, purchases);
        (_logger, _handler, _threading) = (logger, handler, threading);
        // The subscription lasts until Dispose, and until then the purchases object keeps this one
        // reachable.
        purchases.PendingPurchaseSucceeded += OnPendingPurchase;
    }

    public event Action<bool>? OnIapPendingInSessionChanged;

    public bool IsIapPendingInSession
    {
        get;
        private set
        {
            // Setting the value it already has raises no event, so listeners hear of real changes
            // only.
            if (value == field)
                return;
            field = value;
            // The lambda captures this change's value, so a listener gets what was set here even
            // if the property has moved on by the time it runs.
            _threading.Dispatch(() => OnIapPendingInSessionChanged?.Invoke(value)).Drop();
        }
    }

    public void BuyProduct(IReadOnlyProduct product, AnalyticsPlacement? placement, Action<IapOrder>? success, Action<Error>? failure)
    {
        // Refused before the flag is raised or analytics is told, so there is nothing to undo.
        if (product.IsSubscription)
        {
            failure?.Invoke(Errors.SubscriptionsNotSupported);
            return;
        }

        string sku = product.Price.Sku ?? "";
        _analyticsSender.BuyProductStarted(sku, placement, product.Id);
        // A second purchase is refused, not queued, and the running one is left alone. Analytics
        // has already counted the refused one as started.
        if (IsIapPendingInSession)
        {
            _analyticsSender.ConcurrentIapNotAllowed(sku, product.Id);
            failure?.Invoke(Errors.ConcurrentIapPurchaseNotAllowed);
            return;
        }

        // Raised before the handler is called, so that another BuyProduct is refused while the
        // answer is still awaited.
        IsIapPendingInSession = true;
        _logger.LogDebug($"Declaring Intent to buy product: {product.Id}, SKU: {sku}.");
        _analyticsSender.CreateIntentionToBuySucceeded(sku, product.Id);   // it means "declared", and so goes before the answer
        _handler.IntentToBuy(product.Id, sku, () => Pay(new(sku, product.Id, success, failure), placement), error =>
        {
            // No Payment exists yet, so End has no part here and the flag is lowered by hand,
            // before the callback, which may then start a new purchase.
            IsIapPendingInSession = false;
            _analyticsSender.CreateIntentionToBuyFailed(sku, product.Id, error.Code ?? "", error.Message ?? "");
            failure?.Invoke(error);
        });
    }

    public void Dispose() => _purchases.PendingPurchaseSucceeded -= OnPendingPurchase;

    void Pay(Payment payment, AnalyticsPlacement? placement)
    {
        (string sku, string productId, _, _) = payment;
        // Registered before Buy is called, as an event that came during that call would otherwise
        // find no payment.
        _buyCompletion[sku] = payment;
        _analyticsSender.IapStarted(sku, productId, placement);
        OrderedDictionary<string, string?> payload = new()
        {
            [CustomPayloadKeyProductId] = productId,
            [CustomPayloadKeyTenantId] = _identification.TenantId,
            [CustomPayloadKeyAccountId] = _identification.Player.AccountId,
        };

        try
        {
            // The error's Reason is passed on if it has one; if it is null or empty, the text of
            // the whole error stands in.
            _purchases.Buy(
                new(sku, placement?.Value ?? "", payload),
                replacedSku: null,
                purchase => Succeeded(payment, purchase),
                error => Failed(payment, string.IsNullOrEmpty(error.Reason) ? error.ToString() : error.Reason));
        }
        catch (Exception error) when (!payment.IsOver)
        {
            // Reached only while the payment is open. If a callback within Buy has ended it and
            // then throws, the filter lets the exception go on to the caller instead of reporting
            // a second outcome.
            Failed(payment, error.Message);
        }
    }

    void OnPendingPurchase(Purchase? purchase)
    {
        if (string.IsNullOrEmpty(purchase?.Sku))
        {
            _logger.LogError("IAP purchase event got a null response");
        }
        else if (!_buyCompletion.TryGetValue(purchase.Sku, out Payment? payment))
        {
            _logger.LogWarning($"IAP Purchase Event completed for sku that was never request: {purchase.Sku}");
        }
        else if (payment.IsOver)
        {
            _logger.LogWarning("Trying to set purchase completion results more than once. This is an unexpected behaviour "
                + "and could either be due to library misuse or internal bug. It should be investigated.");
        }
        else
        {
            Paid(payment, purchase);
        }
    }

    void Succeeded(Payment payment, Purchase purchase)
    {
        // The event may have ended this payment first; returning here keeps the success callback
        // from running twice.
        if (payment.IsOver)
            return;

        // Sent only for Buy's own answer; a payment that ends through the event goes straight to
        // Paid.
        _analyticsSender.IapSucceeded(purchase.Sku ?? "", payment.ProductId, purchase.OrderId ?? "");
        Paid(payment, purchase);
    }

    void Failed(Payment payment, string reason)
    {
        if (payment.IsOver)
            return;

        Error error = Errors.PurchaseFailedBecause(reason);
        _analyticsSender.IapFailed(payment.Sku, payment.ProductId, "", error.Code ?? "", error.Message ?? "");
        // Closed before the callback runs, so that a retry from within it isn't refused as
        // concurrent.
        End(payment);
        payment.Failure?.Invoke(error);
    }

    void Paid(Payment payment, Purchase purchase)
    {
        End(payment);
        payment.Success?.Invoke(new() { TransactionId = purchase.OrderId, Sku = purchase.Sku, ProductId = payment.ProductId });
    }

    void End(Payment payment)
    {
        // The mark sits on the Payment because the callbacks given to Buy still hold that object
        // after it has left the dictionary.
        payment.IsOver = true;
        _buyCompletion.Remove(payment.Sku);
        IsIapPendingInSession = false;
    }

    /// <summary>Of the billing platform's answer and its event for late payments, the first ends it and the other is dropped.</summary>
    sealed record Payment(string Sku, string ProductId, Action<IapOrder>? Success, Action<Error>? Failure)
    {
        public bool IsOver { get; set; }
    }
}
