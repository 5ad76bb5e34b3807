namespace Tessary.Platform.Logging.Remote;

/// <summary>What the log service can file about a player. Nothing sends it so far.</summary>
public sealed record PlayerInfo(
    string? DeviceId, string? DeviceModel, string? OsVersion, string? Locale, string? TimeZone, bool IsSmart, int SdkVersion,
    string? Name, string? PublicPlayerId);
