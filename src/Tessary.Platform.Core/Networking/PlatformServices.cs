using System.Collections.Frozen;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Networking;

/// <summary>The hosts of the running game's services, and the headers by which they know a player.</summary>
public static class PlatformServices
{
    public const string BundleIdHeader = "Tessary-Platform-Bundle-Id";
    public const string PlayerTokenHeader = "Tessary-Platform-Player-Token";
    public const string PlayerIdHeader = "Tessary-Platform-Player-Id";
    public const string RuntimePlatformHeader = "Tessary-Platform-Runtime-Platform";
    public const string SDKVersionHeader = "Tessary-Platform-SDK-Version";
    public const string TenantIdHeader = "Tessary-Platform-Tenant-Id";

    public static IReadOnlySet<string> Headers { get; } =
        FrozenSet.Create(BundleIdHeader, PlayerTokenHeader, PlayerIdHeader, RuntimePlatformHeader, SDKVersionHeader, TenantIdHeader);

    public static string AuthenticationHost => Names.Authentication;
    public static string ClansHost => Names.Clans;
    public static string CloudSaveHost => Names.CloudSave;
    public static string ConfigurationHost => Names.Configuration;
    public static string LeaderboardsHost => Names.Leaderboards;
    public static string RemoteLoggingHost => Names.RemoteLogging;
    public static string StoreHost => Names.Store;
    public static string TelemetryHost => Names.Telemetry;
    public static string WalletHost => Names.Wallet;

    /// <summary>Those that are sent the <see cref="Headers"/>: all but the collector of metrics.</summary>
    public static IReadOnlySet<string> Hosts => new HashSet<string>(StringComparer.OrdinalIgnoreCase)
    {
        AuthenticationHost, ClansHost, CloudSaveHost, ConfigurationHost, LeaderboardsHost, RemoteLoggingHost, StoreHost, WalletHost,
    };

    /// <summary>Those that only take what a game has to tell of itself.</summary>
    public static IReadOnlySet<string> Collectors => new HashSet<string>(StringComparer.OrdinalIgnoreCase) { RemoteLoggingHost, TelemetryHost };

    static ServiceHosts Names => DesktopLayer.Current.Settings.Hosts;
}
