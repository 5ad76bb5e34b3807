/*
 * Holds one entry of the answer to a public fetch; a value that the JSON lacks stays null.
 */
using System.Text.Json.Serialization;

namespace Tessary.Platform.CloudSave;

/// <inheritdoc cref="ICloudSavePublicDocument{T}"/>
sealed record PublicDocument<T> : ICloudSavePublicDocument<T>
{
    [JsonPropertyName("accountId")] public string? AccountId { get; set; }
    [JsonPropertyName("data")] public T? Data { get; set; }
}
