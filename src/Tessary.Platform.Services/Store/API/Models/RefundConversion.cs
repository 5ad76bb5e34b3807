using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>A currency's worth in real money, as the service sends it.</summary>
sealed record RefundConversion(
    [property: JsonPropertyName("currency")] string? Currency,
    [property: JsonPropertyName("realMoneyValue")] float RealMoneyValue);
