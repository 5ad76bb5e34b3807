namespace Tessary.Platform.CloudSave;

/// <summary>The server's receipt for a document.</summary>
public interface ICloudPublishDocumentResponse<out T>
{
    string? DocumentId { get; }
    long TimestampInMilliseconds { get; }
}
