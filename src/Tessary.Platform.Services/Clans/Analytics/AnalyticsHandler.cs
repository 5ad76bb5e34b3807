/*
 * Reports how clan operations went, with one method for success and one for failure of each. These
 * choose an event name and hand their values to SendSync, SendClan or SendMembership, which fix
 * the keys and their order for their group. All end in Send, which completes the name and passes
 * the event to the shared sender. A null reason means success throughout, and anything else means
 * failure.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Shared;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Clans.Analytics;

/// <summary>Turns the outcomes of clan operations into events. On a platform without analytics they are dropped.</summary>
sealed class AnalyticsHandler(IAnalytics? analytics, IPlatformThreading threading) : IAnalyticsHandler
{
    /// <summary>
    /// The name of an event is prefix, operation and suffix, as in "Clans:ClanCreatedSucceeded". A
    /// change here renames all events at once.
    /// </summary>
    const string EventPrefix = "Clans:", EventSuccessSuffix = "Succeeded", EventFailureSuffix = "Failed";

    /// <summary>
    /// Takes the analytics even when they are null, so the methods here need no check of their own.
    /// </summary>
    readonly EventSender _sender = new(analytics, threading);

    /// <summary>
    /// The two lists belong together by position. A null entry leaves an empty place, so "a", null,
    /// "c" becomes "a,,c" and later entries keep their positions. The arrays themselves must not be
    /// null.
    /// </summary>
    public void PlayerSyncSucceeded(string tenantId, string playerId, string?[] clanIds, string?[] clanNames, string? placement = null) =>
        SendSync(tenantId, playerId, string.Join(',', clanIds), string.Join(',', clanNames), null, placement);

    /// <summary>
    /// Sends empty texts for the clans, so that the event has the same keys as after a success,
    /// plus the error.
    /// </summary>
    public void PlayerSyncFailed(string tenantId, string playerId, string reason, string? placement = null) =>
        SendSync(tenantId, playerId, "", "", reason, placement);

    public void CreateClanSucceeded(string tenantId, string clanId, string? clanName, string ownerId, string privacySetting,
        string? placement = null) =>
        SendClan("ClanCreated", tenantId, clanId, clanName, ownerId, privacySetting, null, placement);

    /// <summary>
    /// No clan id is at hand here, so its key is sent with a null value. The owner, name and
    /// privacy setting still tell what was tried.
    /// </summary>
    public void CreateClanFailed(string tenantId, string ownerId, string? clanName, string privacySetting, string reason, string? placement = null) =>
        SendClan("ClanCreated", tenantId, null, clanName, ownerId, privacySetting, reason, placement);

    public void UpdateClanSucceeded(string tenantId, string clanId, string? clanName, string ownerId, string privacySetting,
        string? placement = null) =>
        SendClan("ClanUpdated", tenantId, clanId, clanName, ownerId, privacySetting, null, placement);

    /// <summary>
    /// Unlike a failed creation, this concerns a clan that has an id, which is therefore sent.
    /// </summary>
    public void UpdateClanFailed(string tenantId, string clanId, string? clanName, string ownerId, string privacySetting, string reason,
        string? placement = null) =>
        SendClan("ClanUpdated", tenantId, clanId, clanName, ownerId, privacySetting, reason, placement);

    /// <summary>
    /// The details keep the order in which they are listed here and follow the clan's name. A null
    /// message still appears as a key.
    /// </summary>
    public void RequestMembershipSucceeded(string tenantId, string clanId, string? clanName, string playerId, string membershipLevel, string? message,
        string? placement = null) =>
        SendMembership("MembershipRequested", tenantId, clanId, clanName, null, placement,
            ("playerId", playerId), ("membershipLevel", membershipLevel), ("message", message));

    /// <summary>
    /// Lists the same details as the success, so that both events differ only in name and error.
    /// </summary>
    public void RequestMembershipFailed(string tenantId, string clanId, string? clanName, string playerId, string membershipLevel, string? message,
        string reason, string? placement = null) =>
        SendMembership("MembershipRequested", tenantId, clanId, clanName, reason, placement,
            ("playerId", playerId), ("membershipLevel", membershipLevel), ("message", message));

    public void LeaveClanSucceeded(string tenantId, string clanId, string? clanName, string playerId, string? placement = null) =>
        SendMembership("MemberLeftClan", tenantId, clanId, clanName, null, placement, ("playerId", playerId));

    /// <summary>
    /// The operation has the same name as in the success; the reason alone makes it
    /// "Clans:MemberLeftClanFailed".
    /// </summary>
    public void LeaveClanFailed(string tenantId, string clanId, string? clanName, string playerId, string reason, string? placement = null) =>
        SendMembership("MemberLeftClan", tenantId, clanId, clanName, reason, placement, ("playerId", playerId));

    /// <summary>
    /// Both levels come from the caller and are sent without being compared, so the caller must not
    /// mix up their order: the current one comes first.
    /// </summary>
    public void PromoteMemberSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string? placement = null) =>
        SendMembership("MemberPromoted", tenantId, clanId, clanName, null, placement,
            ("playerId", playerId), ("requesterId", requesterId), ("currentLevel", currentLevel), ("previousLevel", previousLevel));

    /// <summary>
    /// Sends the two levels after a failure as well, just as the caller states them.
    /// </summary>
    public void PromoteMemberFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string reason, string? placement = null) =>
        SendMembership("MemberPromoted", tenantId, clanId, clanName, reason, placement,
            ("playerId", playerId), ("requesterId", requesterId), ("currentLevel", currentLevel), ("previousLevel", previousLevel));

    /// <summary>
    /// Has the same keys as a promotion, so only the name of the event tells the direction.
    /// </summary>
    public void DemoteMemberSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string? placement = null) =>
        SendMembership("MemberDemoted", tenantId, clanId, clanName, null, placement,
            ("playerId", playerId), ("requesterId", requesterId), ("currentLevel", currentLevel), ("previousLevel", previousLevel));

    public void DemoteMemberFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string? currentLevel,
        string? previousLevel, string reason, string? placement = null) =>
        SendMembership("MemberDemoted", tenantId, clanId, clanName, reason, placement,
            ("playerId", playerId), ("requesterId", requesterId), ("currentLevel", currentLevel), ("previousLevel", previousLevel));

    public void RemoveMemberSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId,
        string? placement = null) =>
        SendMembership("MemberRemoved", tenantId, clanId, clanName, null, placement, ("playerId", playerId), ("requesterId", requesterId));

    /// <summary>
    /// The player and the requester are two strings side by side, here as in the approvals and
    /// denials below, so a swap would go unnoticed by the compiler.
    /// </summary>
    public void RemoveMemberFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string reason,
        string? placement = null) =>
        SendMembership("MemberRemoved", tenantId, clanId, clanName, reason, placement, ("playerId", playerId), ("requesterId", requesterId));

    public void ApproveMembershipSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId,
        string? placement = null) =>
        SendMembership("MembershipApproved", tenantId, clanId, clanName, null, placement, ("playerId", playerId), ("requesterId", requesterId));

    /// <summary>
    /// Approval and denial have the same keys and are told apart by the event name alone.
    /// </summary>
    public void ApproveMembershipFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string reason,
        string? placement = null) =>
        SendMembership("MembershipApproved", tenantId, clanId, clanName, reason, placement, ("playerId", playerId), ("requesterId", requesterId));

    public void DenyMembershipSucceeded(string tenantId, string clanId, string? clanName, string playerId, string requesterId,
        string? placement = null) =>
        SendMembership("MembershipDenied", tenantId, clanId, clanName, null, placement, ("playerId", playerId), ("requesterId", requesterId));

    public void DenyMembershipFailed(string tenantId, string clanId, string? clanName, string playerId, string requesterId, string reason,
        string? placement = null) =>
        SendMembership("MembershipDenied", tenantId, clanId, clanName, reason, placement, ("playerId", playerId), ("requesterId", requesterId));

    /// <summary>
    /// Has no playerId or requesterId; the two owners take their place. The current owner may be
    /// null, the previous one may not.
    /// </summary>
    public void TransferClanOwnershipSucceeded(string tenantId, string clanId, string? clanName, string? currentOwnerId, string previousOwnerId,
        string? placement = null) =>
        SendMembership("ClanOwnershipTransferred", tenantId, clanId, clanName, null, placement,
            ("currentOwnerId", currentOwnerId), ("previousOwnerId", previousOwnerId));

    public void TransferClanOwnershipFailed(string tenantId, string clanId, string? clanName, string? currentOwnerId, string previousOwnerId,
        string reason, string? placement = null) =>
        SendMembership("ClanOwnershipTransferred", tenantId, clanId, clanName, reason, placement,
            ("currentOwnerId", currentOwnerId), ("previousOwnerId", previousOwnerId));

    /// <summary>
    /// For null the array is empty and the spread adds nothing, so a success has no error key at
    /// all. An empty reason still adds the key, which agrees with Send, where only null means
    /// success.
    /// </summary>
    static (string, string?)[] ErrorOf(string? reason) => reason is null ? [] : [("error", reason)];

    /// <summary>
    /// Gives five entries after a success and six after a failure, with the error last.
    /// </summary>
    void SendSync(string tenantId, string playerId, string clanIds, string clanNames, string? reason, string? placement) =>
        Send("PlayerSync", reason,
            [("tenantId", tenantId), ("playerId", playerId), ("placement", placement), ("clanIds", clanIds), ("clanNames", clanNames),
            .. ErrorOf(reason)]);

    /// <summary>
    /// The clan id may be null, as after a failed creation. The error, if there is one, comes last.
    /// </summary>
    void SendClan(
        string name, string tenantId, string? clanId, string? clanName, string ownerId, string privacy, string? reason, string? placement) =>
        Send(name, reason,
            [("tenantId", tenantId), ("clanId", clanId), ("clanName", clanName), ("ownerId", ownerId), ("privacySettings", privacy),
            ("placement", placement), .. ErrorOf(reason)]);

    /// <summary>In these events, unlike the others, the error comes before the placement.</summary>
    void SendMembership(
        string name, string tenantId, string clanId, string? clanName, string? reason, string? placement, params (string, string?)[] details) =>
        Send(name, reason,
            [("tenantId", tenantId), ("clanId", clanId), ("clanName", clanName), .. details, .. ErrorOf(reason), ("placement", placement)]);

    /// <summary>
    /// ToDictionary throws on a repeated key, so the details given to SendMembership must not use
    /// tenantId, clanId, clanName, error or placement. Null values are allowed. The reason only
    /// picks the suffix here: its text is in the event only because the callers have added it
    /// through ErrorOf.
    /// </summary>
    void Send(string name, string? reason, (string Key, string? Value)[] parameters) =>
        _sender.Send(EventPrefix + name + (reason is null ? EventSuccessSuffix : EventFailureSuffix), parameters.ToDictionary());
}
