namespace Tessary.Platform;

/// <summary>One version of the game that was installed on this computer.</summary>
public interface IInstallInfo
{
    IPlatformPlayer? Player { get; }

    /// <summary>The version of these services.</summary>
    string? PlatformVersion { get; }

    string? GameVersion { get; }
    string? GameBuildNumber { get; }
    DateTime GameInstallDate { get; }
}
