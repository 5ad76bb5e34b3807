/*
 * Holds the services of the running platform and registers it as the current game's shared
 * instance. The builder sets the required core services in the object initializer and adds the
 * optional ones later through their internal setters. SharedInstance keeps its value in a
 * Registration taken from the current game's state, not in a static field. Dispose ends services
 * and clears the registration, while ResetState only clears it.
 */
using Tessary.Platform.ABTest;
using Tessary.Platform.Account;
using Tessary.Platform.Analytics;
using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.Attribution;
using Tessary.Platform.Clans;
using Tessary.Platform.Configuration;
using Tessary.Platform.Consent;
using Tessary.Platform.Device;
using Tessary.Platform.Leaderboards;
using Tessary.Platform.Logging;
using Tessary.Platform.Metagame;
using Tessary.Platform.Networking;
using Tessary.Platform.Notifications;
using Tessary.Platform.Purchases;
using Tessary.Platform.RemoteConfig;
using Tessary.Platform.Store;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Threading;
using Tessary.Platform.Wallet;

namespace Tessary.Platform;

/// <summary>The services of one game, as <see cref="TessaryPlatformBuilder"/> has made them. There is only one at a time.</summary>
public sealed class TessaryPlatform : ITessaryPlatform
{
    /// <summary>
    /// Registers the instance before the object initializer has set the required services, so
    /// nothing may read them through SharedInstance until that is done.
    /// </summary>
    internal TessaryPlatform(ITessaryPlatformOptions options) => (Environment, SharedInstance) = (options.Environment, this);

    public PlatformEnvironment Environment { get; }
    public required IPlatformApplicationEvents ApplicationEvents { get; init; }
    public required IPlatformThreading Threading { get; init; }
    public required IPlatformAccountManager Account { get; init; }
    public required IPlatformDeviceInfo DeviceInfo { get; init; }
    public required IPlatformIdentification Identification { get; init; }
    public required IPlatformLogger Logger { get; init; }
    public required IPlatformNetworking NetworkClient { get; init; }
    public required IPlatformTelemetry Telemetry { get; init; }
    public required IPlatformExperimental Experimental { get; init; }

    /// <summary>
    /// The optional services can be set after construction because they are built from the finished
    /// platform: each Build method takes it and reads the services it needs. Until its own Build
    /// method has run, a property is null.
    /// </summary>
    public IAdjust? Adjust { get; internal set; }
    public IAnalytics? Analytics { get; internal set; }
    public IPlayerConsent? PlayerConsent { get; internal set; }
    public ILeaderboardsService? Leaderboards { get; internal set; }
    public IClansCenter? Clans { get; internal set; }
    public INotificationCenter? NotificationCenter { get; internal set; }
    public IPurchases? Purchases { get; internal set; }
    public IWallet? Wallet { get; internal set; }
    public IStore? Store { get; internal set; }
    public IMetagameConnection? MetagameConnection { get; internal set; }
    public IConfiguration? Configuration { get; internal set; }
    public IRemoteConfig? RemoteConfig { get; internal set; }
    public IABTest? ABTest { get; internal set; }

    /// <summary>
    /// Null before a platform is built and again after Dispose or ResetState.
    /// </summary>
    internal static TessaryPlatform? SharedInstance
    {
        get => Game.Current.State<Registration>().Platform;
        private set => Game.Current.State<Registration>().Platform = value;
    }

    /// <summary>Forgets the platform without ending its services, so that another can be built.</summary>
    public static void ResetState()
    {
        Log.Info("[TessaryPlatform] Resetting state.");
        // Only the reference goes. Whoever still holds the platform can use it, and has to dispose
        // it himself.
        SharedInstance = null;
    }

    public void Dispose()
    {
        // Services that were never built are skipped. The network client comes after the others,
        // so they can still use it while they end.
        Analytics?.Dispose();
        NotificationCenter?.Dispose();
        RemoteConfig?.Dispose();
        MetagameConnection?.Dispose();
        (NetworkClient as IDisposable)?.Dispose();
        SharedInstance = null;
    }

    /// <summary>
    /// A holder that can exist without a platform, so that the game's state has a place to keep
    /// null.
    /// </summary>
    sealed class Registration
    {
        public TessaryPlatform? Platform { get; set; }
    }
}
