/*
 * Turns fetches and publications of cloud documents into HTTPS requests, with the tenant and the
 * account read from the identification at each call. The two fetches build their own requests,
 * while both publications go through Publish and differ only in the path of their address. Every
 * answer ends in Finish, which calls one of the two callbacks, if the caller gave it.
 */
using System.Collections.Specialized;
using Tessary.Platform.Networking;

namespace Tessary.Platform.CloudSave;

/// <summary>The client of the cloud-save service: one request for each call, and nothing kept between them.</summary>
sealed class CloudSaveClient(IPlatformNetworkingInternal networkClient, IPlatformIdentification identification) : IPlatformCloudSaveInternal
{
    /// <summary>
    /// Is put together once, at construction, so a host that changes later doesn't reach this
    /// client.
    /// </summary>
    readonly string _address = $"https://{PlatformServices.CloudSaveHost}";

    public void FetchPublicDocuments<T>(
        string documentId, IReadOnlyList<string> accountIds, Action<ICloudSavePublicDocument<T>[]>? success, Action<IPlatformCloudSaveError>? error)
    {
        var body = new { tenant_id = identification.TenantId, account_id = identification.Player.AccountId, public_account_ids = accountIds };
        // An answer without a list of documents gives null here, which Finish reports as an error,
        // while an empty list is a success with an empty array. OfType also drops null entries:
        // three entries of which one is null give an array of two.
        networkClient.SendRequest<GetPublicDocumentResponse<T>>(HTTPMethod.Post, $"{_address}/get-public-documents/{documentId}", body: body,
            callback: response => Finish(response, response.Data?.Documents?.OfType<ICloudSavePublicDocument<T>>().ToArray(), success, error));
    }

    public void PublishPublicDocument<T>(
        string documentId, T document, Action<ICloudPublishDocumentResponse<T>>? success, Action<IPlatformCloudSaveError>? error) =>
        Publish($"{_address}/public-documents/{documentId}", document, success, error);

    public void FetchDocument<T>(string documentId, Action<ICloudSaveDocument<T>>? success, Action<IPlatformCloudSaveError>? error)
    {
        var query = new NameValueCollection { ["tenant_id"] = identification.TenantId, ["account_id"] = identification.Player.AccountId };
        networkClient.SendRequest<GetDocumentResponse<T>>(HTTPMethod.Get, $"{_address}/documents/{documentId}", queryParams: query,
            callback: response => Finish(response, response.Data?.Document, success, error));
    }

    public void PublishDocument<T>(
        string documentId, T document, Action<ICloudPublishDocumentResponse<T>>? success, Action<IPlatformCloudSaveError>? error) =>
        Publish($"{_address}/documents/{documentId}", document, success, error);

    static void Finish<TAnswer, TValue>(
        IPlatformNetworkResponse<TAnswer> response, TValue? value, Action<TValue>? success, Action<IPlatformCloudSaveError>? error)
        where TValue : class
    {
        // The error has to be looked at first: a failed request can lack a value too, and would
        // otherwise be reported as an answer that couldn't be deserialized.
        if (response.Error is not null)
            error?.Invoke(new CloudSaveError(response.StatusCode, response.ErrorWithStatus()));
        else if (value is null)
            error?.Invoke(new CloudSaveError(response.StatusCode, "Failed to deserialize the server response"));
        else
            success?.Invoke(value);
    }

    /// <param name="document">As an object, so that all its members are written and not only those of <typeparamref name="T"/>.</param>
    void Publish<T>(string url, object? document, Action<ICloudPublishDocumentResponse<T>>? success, Action<IPlatformCloudSaveError>? error)
    {
        var body = new
        {
            tenant_id = identification.TenantId,
            account_id = identification.Player.AccountId,
            device_id = identification.DeviceId,
            document,
        };
        // The whole answer is the receipt, so there is no inner member to take out as in the
        // fetches. An answer without a document id still counts as a success.
        networkClient.SendRequest<PublishDocumentResponse<T>>(HTTPMethod.Post, url, body: body,
            callback: response => Finish(response, response.Data, success, error));
    }
}
