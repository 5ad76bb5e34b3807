/*
 * Holds the server's receipt for a publication; a missing id stays null, and a missing time stays
 * 0.
 */
using System.Text.Json.Serialization;

namespace Tessary.Platform.CloudSave;

/// <inheritdoc cref="ICloudPublishDocumentResponse{T}"/>
sealed record PublishDocumentResponse<T> : ICloudPublishDocumentResponse<T>
{
    [JsonPropertyName("documentId")] public string? DocumentId { get; set; }
    [JsonPropertyName("timestampMilli")] public long TimestampInMilliseconds { get; set; }
}
