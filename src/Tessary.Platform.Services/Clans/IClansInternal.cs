using Tessary.Platform.Analytics;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Clans;

/// <summary>The clans as the builder sees them.</summary>
interface IClansInternal
{
    /// <summary>To be called once the player is logged in. After a failure it may be called again.</summary>
    void Initialize(ClansOptions clansOptions, IAnalytics? analytics, IPlatformIdentification identification, IPlatformNetworking networking);
}
