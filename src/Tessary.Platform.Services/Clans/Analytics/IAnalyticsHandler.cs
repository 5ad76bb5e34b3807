/*
 * Pairs a success report with a failure report for the player sync and for each operation that
 * alters a clan. ClansProvider calls one of the two when the service has answered, before the
 * game's own callback runs. Where the provider knows a clan by its id alone, it passes null as
 * clanName, and it leaves placement at its default. A reason has the form "Error Forbidden: text",
 * the error's type before its text.
 */
namespace Tessary.Platform.Clans.Analytics;

/// <summary>Hears how each operation that changes a clan has ended.</summary>
interface IAnalyticsHandler
{
    /// <summary>
    /// The two arrays run in parallel: clanNames[i] is the name of the clan with clanIds[i]. A clan
    /// that the player both owns and belongs to appears once.
    /// </summary>
    void PlayerSyncSucceeded(string tenantId, string playerId, string?[] clanIds, string?[] clanNames, string? placement = null);

    void PlayerSyncFailed(string tenantId, string playerId, string reason, string? placement = null);

    void CreateClanSucceeded(string tenantId, string clanId, string? clanName, string ownerId, string privacySetting, string? placement = null);

    /// <summary>
    /// No clan exists at this point, so there is no id to report, and ownerId is the player who
    /// asked.
    /// </summary>
    void CreateClanFailed(string tenantId, string ownerId, string? clanName, string privacySetting, string reason, string? placement = null);

    void UpdateClanSucceeded(string tenantId, string clanId, string? clanName, string ownerId, string privacySetting, string? placement = null);

    void UpdateClanFailed(string tenantId, string clanId, string? clanName, string ownerId, string privacySetting, string reason,
        string? placement = null);

    /// <summary>
    /// Success means that the request was accepted, not that the player is in: a join that still
    /// awaits approval is reported here too.
    /// </summary>
    void RequestMembershipSucceeded(string tenantId, string clanId, string? clanName, string playerId, string membershipLevel, string? message,
        string? placement = null);

    void RequestMembershipFailed(string tenantId, string clanId, string? clanName, string playerId, string membershipLevel, string? message,
        string reason, string? placement = null);

    void LeaveClanSucceeded(string tenantId, string clanId, string? clanName, string playerId, string? placement = null);

    void LeaveClanFailed(string tenantId, string clanId, string? clanName, string playerId, string reason, string? placement = null);

    /// <summary>
    /// playerId is the member whose level changes and requesterId the one who asked. ClansProvider
    /// passes null for both levels.
    /// </summary>
    void PromoteMemberSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string? placement = null);

    void PromoteMemberFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string reason, string? placement = null);

    void DemoteMemberSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string? placement = null);

    void DemoteMemberFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string reason, string? placement = null);

    void RemoveMemberSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? placement = null);

    void RemoveMemberFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string reason,
        string? placement = null);

    void ApproveMembershipSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? placement = null);

    void ApproveMembershipFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string reason,
        string? placement = null);

    void DenyMembershipSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? placement = null);

    void DenyMembershipFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string reason,
        string? placement = null);

    /// <summary>
    /// currentOwnerId is null when the owner has left the clan, since the provider isn't told who
    /// follows him.
    /// </summary>
    void TransferClanOwnershipSucceeded(string tenantId, string clanId, string? clanName, string? currentOwnerId, string previousOwnerId,
        string? placement = null);

    /// <summary>
    /// currentOwnerId is the player who was meant to take over, and previousOwnerId the one who
    /// asked.
    /// </summary>
    void TransferClanOwnershipFailed(string tenantId, string clanId, string? clanName, string? currentOwnerId, string previousOwnerId, string reason,
        string? placement = null);
}
