using System.Collections.Specialized;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Networking;

/// <summary>The mirror of the platform's headers in native code.</summary>
public interface IPlatformNetworkingBinding
{
    IPlatformLogger? Logger { get; set; }

    void SetPlatformHeader(NameValueCollection headers);
}
