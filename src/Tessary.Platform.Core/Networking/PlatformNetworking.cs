/*
 * Checks requests before they are sent, and keeps the headers meant for the service hosts.
 * SendRequest either refuses through the callback, on the calling thread, or hands over to
 * PerformRequest, which sends and repeats. Header changes go into _persistentHeaders, which is
 * copied for every attempt, and on demand to the native binding too. Dispose only sets a flag,
 * which is looked at when an answer arrives.
 */
using System.Collections.Specialized;
using Tessary.Platform.Device;
using Tessary.Platform.Logging;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Networking;

/// <summary>The client through which all services speak: it signs, repeats and measures their requests, and reads the answers.</summary>
public sealed partial class PlatformNetworking : IPlatformNetworkingInternal, IDisposable
{
    readonly PlatformNetworkingOptions _defaultOptions;
    /// <summary>
    /// The key is the name in lower case, so a header set again in another spelling replaces the
    /// first. The pair keeps the latest spelling, which is the one that is sent.
    /// </summary>
    readonly OrderedDictionary<string, KeyValuePair<string, string?>> _persistentHeaders = [];
    readonly IPlatformNetworkingBinding _binding;
    readonly IPlatformThreading _threading;
    /// <summary>
    /// While this is null, each attempt gets a request object of its own.
    /// </summary>
    IPlatformWebRequest? _sharedWebRequest;
    bool _isDisposed;

    public PlatformNetworking(
        IPlatformThreading threading, IPlatformIdentification identification, IPlatformDeviceInfo deviceInfo,
        PlatformNetworkingOptions? options = null, IPlatformNetworkingBinding? binding = null)
    {
        (_threading, _defaultOptions, _binding) = (threading, options ?? PlatformNetworkingOptions.Default, binding ?? GetNativeBinding());
        var headers = new NameValueCollection
        {
            [PlatformServices.RuntimePlatformHeader] = deviceInfo.System.Platform.ToString(),
            [PlatformServices.SDKVersionHeader] = identification.CurrentInstall.PlatformVersion,
            [PlatformServices.BundleIdHeader] = identification.BundleId,
        };
        // The binding isn't called for these three headers; they are only stored here.
        SetPlatformHeader(headers, isEnabledOnNative: false);
    }

    public IHistogram? RequestDurationHistogram { get; set; }
    /// <summary>
    /// Setting it also sets the binding's logger, so both write to the same one.
    /// </summary>
    public IPlatformLogger? Logger { get; set => field = _binding.Logger = value; }

    public static IPlatformNetworkingBinding GetNativeBinding() => new PlatformNetworkingAndroidBinding();

    /// <summary>
    /// An undefined value gives an empty string, which SendRequest takes as the sign to refuse.
    /// </summary>
    public static string ParseHTTPMethodEnum(HTTPMethod method) => method switch
    {
        HTTPMethod.Get => "GET",
        HTTPMethod.Post => "POST",
        HTTPMethod.Patch => "PATCH",
        HTTPMethod.Put => "PUT",
        _ => "",
    };

    /// <summary>All later requests go through this one object.</summary>
    public void UseSharedIWebRequest(IPlatformWebRequest? webRequest) => _sharedWebRequest = webRequest;

    public void SendRequest<T>(
        HTTPMethod method, string url, PlatformNetworkingOptions? options = null, object? body = null,
        NameValueCollection? queryParams = null, NameValueCollection? headers = null, Action<IPlatformNetworkResponse<T>>? callback = null)
    {
        string verb = ParseHTTPMethodEnum(method);
        if (method == HTTPMethod.Get && body != null)
            Refuse("GET method does not allow payload");
        else if (verb.Length == 0)
            Refuse("Invalid HTTP method");
        else if (!Uri.TryCreate(url, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("https" or "http"))
            Refuse("Invalid URL");
        else
            PerformRequest(options ?? _defaultOptions, url, verb, queryParams, headers, body, callback);

        void Refuse(string reason) => callback?.Invoke(new PlatformNetworkResponse<T>(default, null, (int)NetworkError.InternalError, new(reason)));
    }

    public void SetPlatformHeader(string key, string? value) => SetPlatformHeader(new() { [key] = value }, isEnabledOnNative: true);

    public void SetPlatformHeader(NameValueCollection headers, bool isEnabledOnNative)
    {
        // The indexer joins several values with commas, so "a" and "b" are stored as "a,b".
        // Entries without a name are skipped.
        foreach (string name in headers.AllKeys.OfType<string>())
            _persistentHeaders[name.ToLowerInvariant()] = new(name, headers[name]);
        if (!isEnabledOnNative)
            return;
        // The headers are already stored at this point, so a failure here only leaves the native
        // side behind and doesn't reach the caller. The warning lists the names of the headers,
        // not their values.
        try
        {
            _binding.SetPlatformHeader(headers);
        }
        catch (Exception error)
        {
            Logger?.LogWarning($"Platform headers ({string.Join(", ", headers.AllKeys)}) could not be set on native layers. Error: {error.Message}");
        }
    }

    /// <summary>
    /// Gives the live collection, not a copy, so later changes show in it.
    /// </summary>
    public IReadOnlyDictionary<string, KeyValuePair<string, string?>> GetPlatformHeaders() => _persistentHeaders;

    /// <summary>
    /// Removes the header from this store only, without a call to the binding. The lookup is
    /// case-sensitive, so a key with capitals removes nothing.
    /// </summary>
    public void RemovePlatformHeader(string key) => _persistentHeaders.Remove(key);

    /// <summary>From now on no answer reaches anybody, so that none can change the files of the platform that comes next.</summary>
    public void Dispose() => _isDisposed = true;
}
