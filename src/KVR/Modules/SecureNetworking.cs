using System.Collections.Specialized;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;
using Tessary.Services;

namespace KVR.Modules;

/// <summary>
/// One JSON request, without the platform's headers, a time limit or a second try. The callback runs on the main thread,
/// and is given null when no whole answer came.
/// </summary>
public static partial class SecureNetworking
{
    static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static void Get(
        string url, string path, string? login = null, string? password = null,
        Action<Response?>? callback = null, NameValueCollection? queryParameters = null, NameValueCollection? headers = null) =>
        GetResponse(CreateRequest(url, path, "GET", login, password, null, queryParameters, headers), callback);

    /// <summary>A call that gives no body at all means this one.</summary>
    [System.Runtime.CompilerServices.OverloadResolutionPriority(1)]
    public static void Post(
        string url, string path, string? login = null, string? password = null, byte[]? data = null,
        Action<Response?>? callback = null, NameValueCollection? queryParameters = null, NameValueCollection? headers = null) =>
        GetResponse(CreateRequest(url, path, "POST", login, password, data, queryParameters, headers), callback);

    public static void Post(
        string url, string path, string? login = null, string? password = null, IReadOnlyDictionary<string, string>? parameters = null,
        Action<Response?>? callback = null, NameValueCollection? queryParameters = null, NameValueCollection? headers = null) =>
        GetResponse(CreateRequest(url, path, "POST", login, password, DictionaryToDataArray(parameters), queryParameters, headers), callback);

    public static void Put(
        string url, string path, string? login = null, string? password = null, IReadOnlyDictionary<string, string>? parameters = null,
        Action<Response?>? callback = null, NameValueCollection? queryParameters = null, NameValueCollection? headers = null) =>
        GetResponse(CreateRequest(url, path, "PUT", login, password, DictionaryToDataArray(parameters), queryParameters, headers), callback);

    public static void Patch(
        string url, string path, string? login = null, string? password = null, IReadOnlyDictionary<string, string>? parameters = null,
        Action<Response?>? callback = null, NameValueCollection? queryParameters = null, NameValueCollection? headers = null) =>
        GetResponse(CreateRequest(url, path, "PATCH", login, password, DictionaryToDataArray(parameters), queryParameters, headers), callback);

    static HttpCall CreateRequest(
        string url, string path, string method, string? login, string? password, byte[]? content,
        NameValueCollection? queryParameters, NameValueCollection? headers)
    {
        string address = (url.EndsWith('/') ? url : $"{url}/") + (path.StartsWith('/') ? path.Trim('/') : path);
        if (queryParameters != null)
        {
            address += "?" + string.Join('&', Pairs(queryParameters)
                .Where(pair => pair.Value != "")
                .Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        }

        OrderedDictionary<string, string> sent = new(StringComparer.OrdinalIgnoreCase) { ["Content-Type"] = "application/json; charset=UTF-8" };
        if (!string.IsNullOrEmpty(login) && !string.IsNullOrEmpty(password))
            sent["Authorization"] = $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes($"{login}:{password}"))}";
        foreach ((string name, string value) in Pairs(headers ?? []))
            sent[name] = value;

        return new(new(address), method, sent) { Body = content is { Length: > 0 } ? content : null };
    }

    static void GetResponse(HttpCall request, Action<Response?>? callback)
    {
        _ = SafeDateTime.UtcNow;   // starts that clock
        DesktopLayer.Current.Http.Send(request, answer => callback?.Invoke(
            answer.Outcome is HttpOutcome.Success or HttpOutcome.ProtocolError ? new(answer.StatusCode, answer.Body) : null));
    }

    static byte[] DictionaryToDataArray(IReadOnlyDictionary<string, string>? parameters) =>
        JsonSerializer.SerializeToUtf8Bytes(parameters ?? new Dictionary<string, string>(), Plain);

    /// <summary>The collection's indexer lets a null in among the values.</summary>
    static IEnumerable<(string Key, string Value)> Pairs(NameValueCollection collection) =>
        collection.AllKeys.SelectMany(key => collection.GetValues(key) ?? [], (key, value) => (key ?? "", value ?? ""));
}
