using System.Text.Json.Serialization;

namespace Tessary.Platform.CloudSave;

/// <summary>The answer that brings public documents.</summary>
sealed record GetPublicDocumentResponse<T>([property: JsonPropertyName("documents")] PublicDocument<T>?[]? Documents);
