using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans;

/// <summary>The local player as the clans service has described him. Until it has, all is null.</summary>
interface IReadOnlyClansPlayer
{
    string? PublicID { get; }
    string? Name { get; }
    IReadOnlyDictionary<ClanType, IEnumerable<IReadOnlyPlayerClanInfo>>? Clans { get; }

    /// <summary>By the id of their clan.</summary>
    IReadOnlyDictionary<string, IReadOnlyClanMembership>? Memberships { get; }

    IReadOnlyDictionary<string, string>? Metadata { get; }
}
