/*
 * Plays the store's and the wallet's web service with real bookkeeping, so that tests can compare
 * the service's purse with the wallet's cache. Each route is registered through On, which notes
 * the request and runs the answer under one lock. Buying and claiming both end in Deliver, which
 * looks the product up in the catalogue and changes the purse; payments reported by billing wait
 * in a list until they are claimed. Break overrides a route and Mend restores them all.
 */
using System.Text.Json.Nodes;

namespace Tessary.Platform.Tests.Economy;

/// <summary>The store's and the wallet's service over one purse, with a catalogue that has one product of every kind.</summary>
sealed class ShopServer
{
    /// <summary>
    /// Served as it is and also parsed by Deliver for prices and contents, so an edit changes both.
    /// Prices are chosen against the starting purse of 100 coins and 10 gems: potion and crown are
    /// affordable, sword lacks 250 coins, which 3 gems cover, and castle lacks 1500, which would
    /// take 15 gems.
    /// </summary>
    public const string Catalogue = """
        {"storeContent": {
          "productSkus": [
            {"sku": "sku.pearls", "referencePrice": 4.99, "fallbackPrice": "$4.99"},
            {"sku": "sku.quiet", "referencePrice": 0.99, "fallbackPrice": "$0.99", "nonConsumable": true},
            {"sku": "sku.club", "referencePrice": 1.5}],
          "subscriptionSkus": [{"sku": "sku.club"}],
          "sections": [{"id": "gear", "metadata": {"order": 1, "tags": ["new"]}}, {"id": "sale"}],
          "refundConversion": {"currency": "gems", "realMoneyValue": 0.01},
          "products": [
            {"id": "potion", "type": "item", "sectionIds": ["gear", "sale"], "price": {"sku": "", "currencies": {"coins": 30}},
             "content": {"items": [{"itemInfoId": "potion", "customFields": {"level": 3}}]}},
            {"id": "crown", "isSupplyLimited": true, "initialSupply": 1, "supply": 1, "price": {"currencies": {"coins": 60}},
             "content": {"items": [{"itemInfoId": "crown"}]}},
            {"id": "sword", "price": {"currencies": {"coins": 350}}, "content": {"items": [{"itemInfoId": "sword"}]}},
            {"id": "castle", "price": {"currencies": {"coins": 1600}}, "content": {"items": [{"itemInfoId": "castle"}]}},
            {"id": "necklace", "price": {"currencies": {"pearls": 2}}, "content": {"items": [{"itemInfoId": "necklace"}]}},
            {"id": "lantern", "isTimeLimited": true, "availabilityStartTime": "2030-01-01T00:00:00+01:00",
             "availabilityEndTime": "2030-01-08T00:00:00Z", "price": {"currencies": {"coins": 5}}, "content": {"items": [{"itemInfoId": "lantern"}]}},
            {"id": "pearl-bag", "price": {"sku": "sku.pearls"}, "content": {"currencies": {"pearls": 5}}},
            {"id": "quiet", "price": {"sku": "sku.quiet"}, "content": {"items": [{"itemInfoId": "quiet"}]}},
            {"id": "club", "price": {"sku": "sku.club"}, "content": {}}]}}
        """;

    /// <summary>
    /// Gems and shells have a rate in each direction that is not the other's inverse, and pearls
    /// convert to nothing.
    /// </summary>
    const string Rates = """
        [{"from": "gems", "to": "coins", "ratio": 100},
         {"from": "gems", "to": "shells", "ratio": 4}, {"from": "shells", "to": "gems", "ratio": 0.2},
         {"from": "pearls", "to": "shells", "ratio": 0}]
        """;

    /// <summary>
    /// Guards the purse and the unclaimed orders, which are reached by request handlers, by billing
    /// and by the tests.
    /// </summary>
    readonly Lock _lock = new();
    readonly OrderedDictionary<string, long> _purse = new() { ["coins"] = 100, ["gems"] = 10, ["shells"] = 8, ["pearls"] = 0 };
    /// <summary>
    /// Keyed by transaction id, from the payment until the claim.
    /// </summary>
    readonly OrderedDictionary<string, (string ProductId, string Sku)> _unclaimed = [];
    readonly WebServer _server;
    readonly Action<string> _note;

    public ShopServer(WebServer server, Action<string> note)
    {
        (_server, _note) = (server, note);
        Mend();
    }

    /// <summary>
    /// The service's own amount, as opposed to what the wallet has cached. A currency outside the
    /// purse throws.
    /// </summary>
    public long this[string currency]
    {
        get
        {
            lock (_lock)
                return _purse[currency];
        }
    }

    /// <summary>
    /// Takes no lock itself, so it is to be read only inside a route's answer.
    /// </summary>
    object Balance => new { currencies = _purse.ToDictionary(held => held.Key, held => new { type = held.Key, amount = held.Value }) };

    /// <summary>What the billing platform tells the service when money has been paid.</summary>
    public void Paid(string transactionId, string productId, string sku)
    {
        lock (_lock)
            _unclaimed[transactionId] = (productId, sku);
    }

    /// <summary>Answers a route so, and does nothing, until <see cref="Mend"/>.</summary>
    public void Break(string route, WebAnswer answer) => On(route, _ => answer);

    /// <summary>
    /// Restores the answers only; the purse and the unclaimed orders stay as they are.
    /// </summary>
    public void Mend()
    {
        // An empty change alters nothing and still answers with the balance.
        On("GET wallet.test/v1/wallet", _ => Change([]));
        // The configuration is JSON held in a string within the JSON answer. With two dollar
        // signs, single braces are literal and double ones insert the rates.
        On("GET wallet.test/v1/wallet/init", _ =>
            WebAnswer.Json(new { walletConfigJson = $$"""{"conversionRates": {{Rates}}}""", walletBalance = Balance }));
        On("GET wallet.test/v1/wallet/conversions", _ => new(200, $$"""{"conversionRates": {{Rates}}}"""));
        On("POST wallet.test/v1/wallet/deduct", request => Change(Amounts(request.Json, -1)));
        On("POST wallet.test/v1/wallet/add", request => Change(Amounts(request.Json, 1)));
        // Only the amount is read from the request; the currencies are fixed as gems to coins.
        On("POST wallet.test/v1/wallet/convert", request => GemsToCoins((long)request.Json["destinationCurrencyAmount"]!));

        On("GET store.test/v1/store-content", _ => new(200, Catalogue));
        On("POST store.test/v1/products/buy", request => Deliver(request, isPaid: false));
        On("POST store.test/v1/purchase-intentions", _ => new());
        // Remove succeeds once per transaction, so a repeated claim gets 404 and delivers nothing
        // more.
        On("PUT store.test/v1/orders/iap/claim", request =>
            _unclaimed.Remove((string)request.Json["transactionId"]!) ? Deliver(request, isPaid: true) : new(404, "no such order"));
        On("GET store.test/v1/orders/pending", _ => WebAnswer.Json(new
        {
            orders = _unclaimed.Select(order => new
            {
                id = $"order-{order.Key}",
                productId = order.Value.ProductId,
                iapOrder = new { transactionId = order.Key, sku = order.Value.Sku },
            }),
        }));
    }

    void On(string route, Func<WebRequest, WebAnswer> answer) => _server.On(route, request =>
    {
        // Broken routes pass through here as well, so their requests are noted too. The trim
        // removes the space left by an empty body.
        _note($"{request.Method} {request.Path} {request.Text}".TrimEnd());
        lock (_lock)
            return answer(request);
    });

    /// <summary>
    /// Adding 99 before the integer division rounds the gems up: 250 coins cost 349 / 100 = 3 gems,
    /// 300 also cost 3, and 301 cost 4. Exactly the requested coins are added. The 100 must match
    /// the rate from gems to coins.
    /// </summary>
    WebAnswer GemsToCoins(long coins) => Change([("gems", -((coins + 99) / 100)), ("coins", coins)]);

    WebAnswer Deliver(WebRequest request, bool isPaid)
    {
        // Reads the constant even while the catalogue route is broken. Single throws for an id
        // that is not in it.
        JsonNode product = JsonNode.Parse(Catalogue)!["storeContent"]!["products"]!.AsArray()
            .Single(product => (string?)product!["id"] == (string?)request.Json["productId"])!;
        // A sign of zero cancels the price of an order already paid with real money. A potion
        // takes 30 coins, a claimed pearl-bag adds 5 pearls; items appear only in the answer and
        // leave the purse alone.
        Change([.. Amounts(product["price"]!, isPaid ? 0 : -1), .. Amounts(product["content"]!, 1)]);
        return WebAnswer.Json(new { content = product["content"] });
    }

    /// <summary>
    /// Must run under the lock, as it does in every route. The currency has to be in the purse
    /// already, because += reads it first and throws for an unknown key. Funds are not checked, so
    /// a test that needs a refusal from the service scripts it with Break.
    /// </summary>
    WebAnswer Change(IEnumerable<(string Currency, long Amount)> changes)
    {
        foreach ((string currency, long amount) in changes)
            _purse[currency] += amount;
        return WebAnswer.Json(new { walletBalance = Balance });
    }

    /// <summary>
    /// A holder without currencies, such as the content of a sword, gives an empty sequence; the
    /// potion's price with sign -1 gives coins and -30.
    /// </summary>
    static IEnumerable<(string, long)> Amounts(JsonNode holder, int sign) =>
        holder["currencies"]?.AsObject().Select(amount => (amount.Key, sign * (long)amount.Value!)) ?? [];
}
