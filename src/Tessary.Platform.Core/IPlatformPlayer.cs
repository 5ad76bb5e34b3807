namespace Tessary.Platform;

/// <summary>The player as the services know him.</summary>
public interface IPlatformPlayer
{
    [Obsolete("The name is not being saved within the account information, use the cloud save feature to store this information")]
    string? Name { get; }

    [Obsolete("Use AccountId instead")]
    string? PrivatePlayerId { get; }

    [Obsolete("Use AccountId instead")]
    string PublicPlayerId { get; }

    string AccountId { get; }

    /// <summary>From the latest login of this session. It must never be logged.</summary>
    string? AuthenticationToken { get; }

    DateTime BannedUntil { get; }
    string? BanReason { get; }
}
