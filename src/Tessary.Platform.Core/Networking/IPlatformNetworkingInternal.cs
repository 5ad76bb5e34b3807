using System.Collections.Specialized;
using Tessary.Platform.Logging;
using Tessary.Platform.Telemetry;

namespace Tessary.Platform.Networking;

/// <summary>The client as the services see it: with the headers that go to all of the studio's hosts, and to no other.</summary>
public interface IPlatformNetworkingInternal : IPlatformNetworking
{
    IHistogram? RequestDurationHistogram { get; set; }
    IPlatformLogger? Logger { get; set; }

    /// <summary>Sets a header, for native code too.</summary>
    void SetPlatformHeader(string key, string? value);

    void SetPlatformHeader(NameValueCollection headers, bool isEnabledOnNative);

    /// <summary>By their names in lower case.</summary>
    IReadOnlyDictionary<string, KeyValuePair<string, string?>> GetPlatformHeaders();

    /// <param name="key">In lower case.</param>
    void RemovePlatformHeader(string key);
}
