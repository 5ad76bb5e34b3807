using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Service;

/// <summary>A tester's request to restore a subscription.</summary>
sealed record RestoreSubscriptionRequest([property: JsonPropertyName("transactionId")] string TransactionId);
