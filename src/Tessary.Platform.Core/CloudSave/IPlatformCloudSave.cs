namespace Tessary.Platform.CloudSave;

/// <summary>Named JSON documents on the server, which only their account can read. Each call ends in one of its two callbacks.</summary>
public interface IPlatformCloudSave
{
    /// <param name="documentId">Goes into the address as it stands.</param>
    void FetchDocument<T>(string documentId, Action<ICloudSaveDocument<T>>? success, Action<IPlatformCloudSaveError>? error);

    /// <inheritdoc cref="FetchDocument"/>
    void PublishDocument<T>(string documentId, T document, Action<ICloudPublishDocumentResponse<T>>? success, Action<IPlatformCloudSaveError>? error);
}
