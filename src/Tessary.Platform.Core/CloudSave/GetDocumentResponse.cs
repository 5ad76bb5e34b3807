using System.Text.Json.Serialization;

namespace Tessary.Platform.CloudSave;

/// <summary>The answer that brings a private document.</summary>
sealed record GetDocumentResponse<T>([property: JsonPropertyName("document")] Document<T>? Document);
