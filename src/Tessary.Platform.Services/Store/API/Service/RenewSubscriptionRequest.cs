using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Service;

/// <summary>A tester's request to renew a subscription.</summary>
sealed record RenewSubscriptionRequest([property: JsonPropertyName("transactionId")] string TransactionId);
