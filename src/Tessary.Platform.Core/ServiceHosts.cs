namespace Tessary.Platform;

/// <summary>The host names of the studio's services, without scheme or port.</summary>
public sealed record ServiceHosts(
    string Authentication, string Clans, string CloudSave, string Configuration, string Leaderboards,
    string RemoteLogging, string Store, string Telemetry, string Wallet);
