using System.Text.Json.Serialization;
using Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.API.Service;

/// <summary>The answer with the orders that wait to be claimed.</summary>
sealed record GetPendingOrdersResponse([property: JsonPropertyName("orders")] Order[]? Orders);
