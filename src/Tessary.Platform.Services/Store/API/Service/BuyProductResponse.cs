using System.Text.Json.Serialization;
using Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.API.Service;

/// <summary>What a purchase for currencies has delivered.</summary>
sealed record BuyProductResponse([property: JsonPropertyName("content")] Content? Content);
