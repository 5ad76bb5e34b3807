using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans;

/// <summary>The player's clans as they were at the start. Later operations don't change them.</summary>
interface IReadOnlyClansCache
{
    IReadOnlyClansPlayer Player { get; }

    List<IReadOnlyClanMembership> GetOwnedClans();

    List<IReadOnlyClanMembership> GetClans();

    bool IsMember(string clanPublicId);

    bool IsOwner(string clanPublicId);

    string? GetLevel(string clanPublicId);
}
