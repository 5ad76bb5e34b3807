/*
 * Reduces each header to its first value and passes all of them to the platform's library in a
 * single call, with a warning for each header that loses values on the way.
 */
using System.Collections.Specialized;
using System.Text.Json;
using Tessary.Platform.Desktop;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Networking;

/// <summary>Hands the headers to the platform's library, as one JSON object.</summary>
public sealed class PlatformNetworkingAndroidBinding : IPlatformNetworkingBinding
{
    readonly IPlatformLibrary _library = DesktopLayer.Current.Platform;

    public IPlatformLogger? Logger { get; set; }

    public IPlatformLibrary GetBridgingClass() => _library;

    public void SetPlatformHeader(NameValueCollection headers)
    {
        OrderedDictionary<string, string?> firsts = [];
        foreach (string name in headers.AllKeys.OfType<string>())
        {
            string[] values = headers.GetValues(name) ?? [];
            if (values.Length > 1)
                Logger?.LogWarning($"Header ${name} contains multiple values, only the first one will be passed into the native layer.");
            // Of "a" and "b" only "a" goes on, while PlatformNetworking stores "a,b" for its own
            // requests. A header without values goes on as null.
            firsts[name] = values.FirstOrDefault();
        }
        GetBridgingClass().SetPlatformHeaderFromJSON(JsonSerializer.Serialize(firsts, PlatformJson.Options));
    }
}
