using System.Text.Json.Serialization;

namespace Tessary.Platform.CloudSave;

/// <inheritdoc cref="ICloudSaveDocument{T}"/>
sealed record Document<T>(
    [property: JsonPropertyName("documentId")] string? DocumentId,
    [property: JsonPropertyName("timestampMilli")] long TimestampInMilliseconds,
    [property: JsonPropertyName("data")] T? Data) : ICloudSaveDocument<T>;
