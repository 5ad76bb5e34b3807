using System.Text.Json.Serialization;
using Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.API.Service;

/// <summary>The answer with the catalogue.</summary>
sealed record GetStoreContentResponse([property: JsonPropertyName("storeContent")] StoreContent? StoreContent);
