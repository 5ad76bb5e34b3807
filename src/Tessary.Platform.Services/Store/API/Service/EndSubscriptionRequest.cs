using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Service;

/// <summary>A tester's request to end a subscription.</summary>
sealed record EndSubscriptionRequest([property: JsonPropertyName("transactionId")] string TransactionId);
