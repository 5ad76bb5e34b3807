using System.Text.Json.Serialization;
using Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.API.Service;

/// <summary>Announces a payment with real money.</summary>
sealed record CreatePurchaseIntention([property: JsonPropertyName("purchaseIntention")] PurchaseIntention PurchaseIntention);
