namespace Tessary.Platform.Clans.API.Models;

/// <summary>A player with his clans.</summary>
sealed record RetrievePlayerResponse(
    bool? Success, string? PublicID, string? Name, Dictionary<string, string>? Metadata, PlayerClans? Clans, Membership?[]? Memberships)
    : IClansResponse;
