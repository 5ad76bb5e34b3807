/*
 * Gives a game one object through which it reaches its platform services. The properties that
 * can't be null are the core, made together for every platform; the nullable ones are filled in
 * afterwards, according to the builder's options. Disposing it ends the services that need ending
 * and makes room for another platform.
 */
using Tessary.Platform.Account;
using Tessary.Platform.Analytics;
using Tessary.Platform.Attribution;
using Tessary.Platform.Clans;
using Tessary.Platform.Configuration;
using Tessary.Platform.Device;
using Tessary.Platform.Leaderboards;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame;
using Tessary.Platform.Networking;
using Tessary.Platform.Notifications;
using Tessary.Platform.Purchases;
using Tessary.Platform.Store;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Wallet;

namespace Tessary.Platform;

/// <summary>The platform's services. Those that a game didn't ask for are null.</summary>
public interface ITessaryPlatform : IDisposable
{
    PlatformEnvironment Environment { get; }
    IPlatformAccountManager Account { get; }
    IPlatformDeviceInfo DeviceInfo { get; }
    IPlatformIdentification Identification { get; }
    IPlatformLogger Logger { get; }
    IPlatformNetworking NetworkClient { get; }
    IPlatformTelemetry Telemetry { get; }
    IPlatformExperimental Experimental { get; }
    /// <summary>
    /// Null also when it was asked for without analytics, because BuildAdjust then makes nothing.
    /// </summary>
    IAdjust? Adjust { get; }
    IAnalytics? Analytics { get; }
    ILeaderboardsService? Leaderboards { get; }
    IClansCenter? Clans { get; }
    INotificationCenter? NotificationCenter { get; }
    IPurchases? Purchases { get; }
    IWallet? Wallet { get; }
    IStore? Store { get; }
    /// <summary>
    /// Owned by the platform, whose Dispose ends the connection.
    /// </summary>
    IMetagameConnection? MetagameConnection { get; }
    IConfiguration? Configuration { get; }
}
