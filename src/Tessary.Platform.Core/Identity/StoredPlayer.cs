using System.Globalization;
using System.Text.Json.Nodes;

namespace Tessary.Platform.Identity;

/// <summary>A player as the files have him. The token is never among the members.</summary>
static class StoredPlayer
{
#pragma warning disable CS0618 // Older readers still expect the members that are obsolete.
    public static JsonObject? Of(IPlatformPlayer? player) => player is null ? null : new()
    {
        ["name"] = player.Name,
        ["accountId"] = player.AccountId,
        ["privateId"] = player.PrivatePlayerId,
        ["publicId"] = player.PublicPlayerId,
        ["bannedUntil"] = player.BannedUntil.ToString("O", CultureInfo.InvariantCulture),
        ["banReason"] = player.BanReason,
    };
#pragma warning restore CS0618

    /// <summary>Throws unless the text is one JSON object.</summary>
    public static JsonObject Parse(string json) => JsonNode.Parse(json) as JsonObject ?? throw new FormatException("It holds no object.");
}
