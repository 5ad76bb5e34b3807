using System.Text.Json.Nodes;
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;
using Tessary.Platform.Store.Handlers;
using Tessary.Platform.Store.Providers;

namespace Tessary.Platform.Store.Cheats;

/// <summary>Posts a made-up purchase to the service's webhook, with the credential from the settings.</summary>
sealed class WebhookNotifier(IServiceRouteProvider routes, IPlatformNetworking networking, IPlatformIdentification identification) : IWebhookNotifier
{
    const string Code = "WebhookNotifierError";
    const string Never = "1970-01-01T00:00:00.000Z";

    readonly string? _credential = DesktopLayer.Current.Settings.StoreWebhookCredential;

    public void SendNewPurchase(string? transactionId, string? sku, string productId, Action? success, Action<Error>? failure)
    {
        if (string.IsNullOrEmpty(_credential))
        {
            failure?.Invoke(new(Code, "The settings hold no credential for the webhook."));
            return;
        }

        var route = new ServiceRoute(HTTPMethod.Post, $"{routes.Host}:8002/v1/webhooks/purchases");
        new ServiceCall<Empty>(networking, route, Body(transactionId, sku, productId))
        {
            Headers = new()
            {
                ["Tessary-Platform-Tenant-Id"] = identification.TenantId,
                ["Tessary-Platform-Player-Id"] = identification.Player.AccountId,
                ["Authorization"] = $"Basic {_credential}",
            },
            HasFailed = response => response.StatusCode != 200,
        }.Send(Refusal, success, failure);
    }

    static Error Refusal(IPlatformNetworkResponse<Empty> response) =>
        new(Code, response.Error?.Message ?? $"Webhook response was {response.StatusCode} instead of 200 OK.");

    JsonObject Body(string? transactionId, string? sku, string productId) => new()
    {
        ["purchaseRequest"] = new JsonObject
        {
            ["customGamePayload"] = new JsonObject
            {
                [PurchaseIapProvider.CustomPayloadKeyProductId] = productId,
                [PurchaseIapProvider.CustomPayloadKeyAccountId] = identification.Player.AccountId,
                [PurchaseIapProvider.CustomPayloadKeyTenantId] = identification.TenantId,
            },
            ["purchase"] = new JsonObject
            {
                ["id"] = transactionId,
                ["bundleId"] = identification.BundleId,
                ["latestSku"] = sku,
                ["originalSku"] = sku,
                ["latestPlayerId"] = identification.Player.AccountId,
                ["originalPlayerId"] = identification.Player.AccountId,
                ["purchaseType"] = "PURCHASE_TYPE_PRODUCT",
                ["environment"] = "ENVIRONMENT_SANDBOX",
                ["store"] = "STORE_APPLE",
                ["isTrialPeriod"] = false,
                ["purchaseTime"] = "2023-04-28T13:22:39.000Z",
                ["cancellationTime"] = Never,
                ["expirationTime"] = Never,
            },
            ["eventType"] = "EVENT_TYPE_NEW_PURCHASE",
        },
    };
}
