namespace Tessary.Platform.Clans;

/// <summary>An entry of a clan's roster.</summary>
/// <param name="MembershipLevel">0 where the service's level is no number.</param>
public record struct ClanMember(int MembershipLevel, string? MemberID, string? MemberName, string? ApproverID, string? ApproverName);
