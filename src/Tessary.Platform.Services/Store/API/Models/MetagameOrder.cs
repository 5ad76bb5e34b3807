using System.Text.Json.Serialization;

namespace Tessary.Platform.Store.API.Models;

/// <summary>The part of an order that says that the game's own server deals with it.</summary>
sealed record MetagameOrder([property: JsonPropertyName("price")] OrderedDictionary<string, int>? Price);
