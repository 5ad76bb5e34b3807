/*
 * These tests exercise the developer side of the store: the subscription cheats and the webhook
 * that announces a purchase. The cheats and the notifier are put together by hand on top of the
 * platform's network client, and the fake server records what they send. One test goes further and
 * builds a PurchaseProvider from the parts of an opened store, to show that the webhook's answer
 * decides whether an order is claimed.
 */
using System.Text.Json.Nodes;
using Tessary.Platform.Store.Adapters;
using Tessary.Platform.Store.Cache;
using Tessary.Platform.Store.Cheats;
using Tessary.Platform.Store.Handlers;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Tests.Economy;

public sealed class StoreCheatsTests : EconomyTest
{
    const string Webhook = "POST store.test/v1/webhooks/purchases";
    const string Credential = "dGClyJv4QHT8XXXd";

    [Fact]
    public void Each_cheat_has_its_route_and_takes_an_empty_answer_for_success()
    {
        Server.On("", new WebAnswer());
        var cheats = new StoreCheats(new StoreCheatsProvider(Platform.Logger, new StoreCheatsHandler(Platform.NetworkClient)));
        Action<string, Action, Action<Error>>[] all =
            [cheats.Subscribe, cheats.RenewSubscription, cheats.EndSubscription, cheats.RestoreSubscription];

        // Each cheat is answered before the next is sent, so the requests are recorded in the
        // order of the array.
        foreach (Action<string, Action, Action<Error>> cheat in all)
            Game.Answer<bool>(answer => cheat("x", () => answer(true), Fail));

        Assert.Equal(
            [
                """POST /v1/subscriptions {"sku":"x"}""",
                """POST /v1/subscriptions/renew {"transactionId":"x"}""",
                """PUT /v1/subscriptions/end {"transactionId":"x"}""",
                """PUT /v1/subscriptions/restore {"transactionId":"x"}""",
            ],
            Server.Requests.Select(request => $"{request.Method} {request.Path} {request.Text}"));
    }

    [Fact]
    public void The_webhook_carries_any_text_unharmed()
    {
        Server.On(Webhook, new WebAnswer());

        // The quotation marks in the sku would break the JSON if the text were inserted without
        // escaping.
        Assert.Null(Notify(Credential, transactionId: "SKU", sku: "a \"quoted\" sku"));

        WebRequest request = Server.Requests.Single();
        JsonNode purchase = request.Json["purchaseRequest"]!["purchase"]!;
        Assert.Equal(("SKU", "a \"quoted\" sku"), ((string?)purchase["id"], (string?)purchase["originalSku"]));
        Assert.Equal("pearl-bag", (string?)request.Json["purchaseRequest"]!["customGamePayload"]!["__tessary_platform_productid"]);
        Assert.Equal(("store.test:8002", $"Basic {Credential}"), (request.Headers["Host"], request.Headers["Authorization"]));
    }

    /// <summary>
    /// Success means exactly 200, so even 204 is an error. In the last row the server would answer
    /// 200, but the missing credential fails the call first.
    /// </summary>
    [Theory]
    [InlineData(Credential, 204, "Webhook response was 204 instead of 200 OK.")]
    [InlineData(Credential, 401, "ProtocolError")]
    [InlineData(null, 200, "The settings hold no credential for the webhook.")]
    public void The_webhook_needs_a_credential_and_the_status_200(string? credential, int status, string expected)
    {
        Server.On(Webhook, new WebAnswer(status));

        Assert.Equal(new Error("WebhookNotifierError", expected), Notify(credential, "T1", "sku.pearls"));
    }

    [Theory]
    [InlineData(200, "claimed")]
    [InlineData(500, "WebhookNotifierError")]
    public void With_a_notifier_an_order_is_claimed_only_when_the_webhook_has_taken_it(int status, string expected)
    {
        Server.On(Webhook, new WebAnswer(status));
        Open();
        var store = (Tessary.Platform.Store.Client.Internal.Store)Store;
        IStoreProvider parts = store.StoreProvider;
        // Reuses the opened store's own providers and swaps in a charger that only logs, plus the
        // notifier under test.
        var purchase = new PurchaseProvider(
            new NullCharger(Platform.Logger), parts.ClaimProductOrderProvider, Shopper, parts.PurchaseIapProvider,
            parts.PurchaseUsingCurrencyProvider, (IStoreCache)store.Cache, Platform.Threading, Notifier(Credential));

        string? outcome = Game.Answer<string?>(answer => purchase.Buy("quiet", null, _ => answer("claimed"), error => answer(error.Code)));

        // The claim must not even begin when the webhook refuses, because ClaimProductOrderStarted
        // may appear only with status 200.
        Assert.Equal((expected, status == 200), (outcome, Happened.Contains("ClaimProductOrderStarted")));
    }

    /// <summary>
    /// Folds both callbacks into one value: null stands for success.
    /// </summary>
    Error? Notify(string? credential, string transactionId, string sku) =>
        Game.Answer<Error?>(answer => Notifier(credential).SendNewPurchase(transactionId, sku, "pearl-bag", () => answer(null), answer));

    WebhookNotifier Notifier(string? credential)
    {
        // The notifier takes no credential as an argument, so it is placed in the layer's
        // settings, where it stays for the rest of the test.
        Layer.Settings = Layer.Settings with { StoreWebhookCredential = credential };
        return new(new ServiceRouteProvider("https://store.test"), Platform.NetworkClient, Platform.Identification);
    }
}
