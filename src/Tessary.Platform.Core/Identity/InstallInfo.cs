namespace Tessary.Platform.Identity;

/// <inheritdoc cref="IInstallInfo"/>
/// <param name="GameInstallTimestamp">In Unix seconds.</param>
public readonly record struct InstallInfo(
    IPlatformPlayer? Player, string? PlatformVersion, string? GameVersion, string? GameBuildNumber, string? GameInstallId, long GameInstallTimestamp)
    : IInstallInfoInternal
{
    public DateTime GameInstallDate => DateTimeOffset.FromUnixTimeSeconds(GameInstallTimestamp).UtcDateTime;

    public override int GetHashCode()
    {
        object?[] members = [Player, PlatformVersion, GameVersion, GameBuildNumber, GameInstallId, GameInstallDate];
        return members.Aggregate(29, (hash, member) => unchecked((hash * 31) + (member?.GetHashCode() ?? 0)));
    }

    public override string ToString() =>
        $"InstallInfo: Player={{ {Player} }}, PlatformVersion={PlatformVersion}, GameVersion={GameVersion}, GameBuildNumber={GameBuildNumber}, "
        + $"GameInstallId={GameInstallId}, GameInstallDate={GameInstallDate}";
}
