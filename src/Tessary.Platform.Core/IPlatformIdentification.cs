namespace Tessary.Platform;

/// <summary>Who plays which game, on which install, in which session. All dates are in universal time.</summary>
public interface IPlatformIdentification
{
    /// <summary>Raised after each login.</summary>
    event Action<IPlatformPlayer>? PlayerUpdated;

    IPlatformPlayer Player { get; }

    /// <summary>The id of the first install.</summary>
    string? DeviceId { get; }

    string AdId { get; }
    string BundleId { get; }
    string GameTokenId { get; }

    /// <summary>The project and its environment, such as "p1:production".</summary>
    string TenantId { get; }

    PlatformEnvironment Environment { get; }
    IInstallInfo CurrentInstall { get; }
    IInstallInfo FirstInstall { get; }
    bool IsReinstall { get; }
    bool IsFirstSession { get; }
    long SessionCount { get; }
    DateTime CurrentSessionStartDate { get; }
    DateTime PreviousSessionStartDate { get; }
}
