namespace Tessary.Platform;

/// <summary>An install with the id that the services know it by.</summary>
public interface IInstallInfoInternal : IInstallInfo
{
    string? GameInstallId { get; }
}
