using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Service;

/// <summary>A tester's request to begin a subscription.</summary>
sealed record CreateSubscriptionRequest([property: JsonPropertyName("sku")] string Sku);
