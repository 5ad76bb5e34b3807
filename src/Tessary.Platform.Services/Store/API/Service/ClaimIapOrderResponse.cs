using System.Text.Json.Serialization;
using Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.API.Service;

/// <summary>What a claimed order has delivered.</summary>
sealed record ClaimIapOrderResponse([property: JsonPropertyName("content")] Content? Content);
