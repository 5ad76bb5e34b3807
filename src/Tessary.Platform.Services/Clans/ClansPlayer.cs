/*
 * Holds one player's data in properties that stay null until they are set; a null PublicID marks a
 * player not yet synced.
 */
using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Clans;

/// <inheritdoc cref="IReadOnlyClansPlayer"/>
sealed class ClansPlayer : IReadOnlyClansPlayer
{
    public string? PublicID { get; set; }
    public string? Name { get; set; }
    public IReadOnlyDictionary<ClanType, IEnumerable<IReadOnlyPlayerClanInfo>>? Clans { get; set; }
    public IReadOnlyDictionary<string, IReadOnlyClanMembership>? Memberships { get; set; }
    public IReadOnlyDictionary<string, string>? Metadata { get; set; }
}
