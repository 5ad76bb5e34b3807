namespace Tessary.Platform.Clans.API.Models;

/// <summary>A player as the clans service knows him.</summary>
sealed record Player(
    string? PublicID, string? Name, Dictionary<string, string>? Metadata, PlayerClans? Clans, Membership?[]? Memberships);
