/*
 * Extends the player's private documents by public ones: he publishes under his own account, and
 * reads the document of one id for many accounts at once.
 */
namespace Tessary.Platform.CloudSave;

/// <summary>Adds the documents that every account may read.</summary>
interface IPlatformCloudSaveInternal : IPlatformCloudSave
{
    void FetchPublicDocuments<T>(
        string documentId, IReadOnlyList<string> accountIds, Action<ICloudSavePublicDocument<T>[]>? success, Action<IPlatformCloudSaveError>? error);

    void PublishPublicDocument<T>(
        string documentId, T document, Action<ICloudPublishDocumentResponse<T>>? success, Action<IPlatformCloudSaveError>? error);
}
