namespace Tessary.Platform;

/// <summary>Who plays, and on which install.</summary>
public interface IPlatformIdentification
{
    IPlatformPlayer Player { get; }
    IInstallInfo? FirstInstall { get; }
    IInstallInfo? CurrentInstall { get; }
}
