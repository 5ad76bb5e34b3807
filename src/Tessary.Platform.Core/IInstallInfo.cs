namespace Tessary.Platform;

/// <summary>One version of the game that was installed on this computer.</summary>
public interface IInstallInfo
{
    string? GameVersion { get; }
    string? GameBuildNumber { get; }
}
