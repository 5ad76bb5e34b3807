namespace Tessary.Platform.Clans;

/// <summary>The ways in which a clan operation fails. Nothing reports <see cref="AlreadyMember"/> or <see cref="RequestNotFound"/>.</summary>
public enum ClanErrorType
{
    NotInitialized, ServerError, AppNotFound, UserNotFound, InvalidInputData, MaxClansReached, ClanNotFound, Forbidden,
    MaxMembersReached, AlreadyMember, RequestNotFound, AlreadyProcessed, MembershipNotFound, MaxLevelReached, MinLevelReached,
}
