namespace Tessary.Platform.Clans.Entities;

/// <summary>An application that nobody has decided yet.</summary>
public interface IReadOnlyClanMembershipRequest
{
    string? ClanID { get; }
    string? Message { get; }
    string? MemberID { get; }
    string? MemberName { get; }
}
