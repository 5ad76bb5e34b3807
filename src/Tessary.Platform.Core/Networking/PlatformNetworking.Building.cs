/*
 * Turns a RequestInfo into a web request that is ready to send. BuildRequest runs once for each
 * attempt, so a repeat picks up the persistent headers as they are at that moment. ChooseHeaders
 * prepares two sets of headers and returns a function that picks one by host. The same function
 * serves the first address and the redirects, which keeps the persistent headers from following a
 * redirect to a host outside the services.
 */
using System.Collections.Specialized;

namespace Tessary.Platform.Networking;

partial class PlatformNetworking
{
    const string ContentType = "application/json; charset=UTF-8";

    /// <summary>The address with these pairs as its whole query.</summary>
    public static Uri CreateRequestUri(string url, IEnumerable<KeyValuePair<string, string>> pairs) =>
        new UriBuilder(url) { Query = string.Join('&', pairs.Select(pair => $"{Escape(pair.Key)}={Escape(pair.Value)}")) }.Uri;

    /// <summary>Only what would change the meaning of a query. The rest is the business of <see cref="Uri"/>.</summary>
    static string Escape(string text) => text.Replace("%", "%25").Replace("&", "%26").Replace("=", "%3D").Replace("+", "%2B").Replace("#", "%23");

    /// <summary>The names that have values, the last one first.</summary>
    static IEnumerable<(string Name, string[] Values)> Backwards(NameValueCollection? collection)
    {
        // A missing collection counts as empty, so the loop starts at -1 and yields nothing.
        for (int i = (collection?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (collection!.GetKey(i) is { } name && collection.GetValues(i) is { Length: > 0 } values)
                yield return (name, values);
        }
    }

    IPlatformWebRequest BuildRequest(RequestInfo info)
    {
        IPlatformWebRequest request = _sharedWebRequest ?? new PlatformWebRequest();
        // Several values of one parameter share one pair, and the names come out in reverse: a=1,
        // a=2, b=3 gives "b=3&a=1, 2" before Uri escapes the space.
        Uri uri = CreateRequestUri(
            info.Url, Backwards(info.QueryParameters).Select(parameter => KeyValuePair.Create(parameter.Name, string.Join(", ", parameter.Values))));
        (request.Uri, request.Method) = (uri, info.Method);

        Func<Uri, IEnumerable<KeyValuePair<string, string>>> headersFor = ChooseHeaders(info.Headers);
        foreach ((string name, string value) in headersFor(uri))
            request.SetRequestHeader(name, value);
        request.RedirectHeaders = headersFor;

        // Disposing a request closes its streams, so a shared one needs new ones each time.
        request.DownloadHandler = new();
        request.UploadHandler = info.Body is { Length: > 0 } body ? new(body) : null;
        return request;
    }

    /// <summary>The headers for each address, as they stand now. Any thread may ask the result.</summary>
    Func<Uri, IEnumerable<KeyValuePair<string, string>>> ChooseHeaders(NameValueCollection? callers)
    {
        var forAll = new OrderedDictionary<string, string>(StringComparer.OrdinalIgnoreCase) { ["Content-Type"] = ContentType };
        foreach ((string name, string[] values) in Backwards(callers))
        {
            // Each value replaces the one before, so the last wins. A platform header is dropped
            // with a warning, whatever the host.
            foreach (string value in values)
            {
                if (PlatformServices.Headers.Contains(name))
                    Logger?.LogWarning($"Platform default header {name} cannot be overwritten.");
                else
                    forAll[name] = value;
            }
        }

        // Works on a copy, so forAll stays without the persistent headers. Here they replace a
        // caller's header of the same name in any case, and a null value is sent as empty.
        var forServices = new OrderedDictionary<string, string>(forAll, forAll.Comparer);
        foreach ((string name, string? value) in _persistentHeaders.Values)
            forServices[name] = value ?? "";

        // Fetched once, because the property builds a new set at each call. The returned function
        // then only reads collections that are complete.
        IReadOnlySet<string> services = PlatformServices.Hosts;
        return uri => services.Contains(uri.Host) ? forServices : forAll;
    }

    /// <summary>What all attempts at one request have in common.</summary>
    sealed record RequestInfo(string Url, string Method, NameValueCollection? QueryParameters, NameValueCollection? Headers, byte[]? Body);
}
