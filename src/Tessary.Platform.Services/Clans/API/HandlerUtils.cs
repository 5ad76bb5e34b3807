/*
 * Turns a failed response into a ClanError with a kind and a text. Cases that need no body are
 * settled first; then ReasonIn reads the service's words and KindOf looks them up in the table of
 * reasons. What fits nothing becomes a ServerError.
 */
using System.Text.Json;
using Tessary.Platform.Clans.API.Models;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Clans.API;

/// <summary>Finds the kind of error in a refusal. The service tells it only in words.</summary>
static class HandlerUtils
{
    /// <summary>The first that fits counts.</summary>
    static readonly (string Words, ClanErrorType Error, int? OnlyWithStatus)[] Reasons =
    [
        ("a search term was not provided to find a clan", ClanErrorType.InvalidInputData, null),
        ("doesn't own clan", ClanErrorType.Forbidden, null),
        ("game was not found", ClanErrorType.AppNotFound, null),
        ("player was not found", ClanErrorType.UserNotFound, null),
        ("clan was not found", ClanErrorType.ClanNotFound, null),
        ("membership was not found", ClanErrorType.MembershipNotFound, null),
        ("reached max clans", ClanErrorType.MaxClansReached, null),
        ("reached max members", ClanErrorType.MaxMembersReached, null),
        ("text index required", ClanErrorType.AppNotFound, 500),
        ("cannot delete membership for player", ClanErrorType.Forbidden, null),
        ("cannot promote member that is already level", ClanErrorType.MaxLevelReached, null),
        ("cannot demote member that is already level", ClanErrorType.MinLevelReached, null),
        ("cannot deny membership that was already approved or denied", ClanErrorType.AlreadyProcessed, null),
        ("cannot approve membership that was already approved or denied", ClanErrorType.AlreadyProcessed, null),
        ("cannot deny membership for player", ClanErrorType.Forbidden, null),
        ("cannot approve membership for player", ClanErrorType.Forbidden, null),
    ];

    public static ClanError ConvertResponseErrorToClansError<T>(IPlatformNetworkResponse<T> response)
    {
        // Reached when the request itself went well but the body did not claim success.
        if (response.Error is null)
            return new(ClanErrorType.ServerError, "An unknown error happened when making a request");
        if (response.StatusCode == 401)
            return new(ClanErrorType.Forbidden, "Unauthorized request to Clans service");
        if (response is { DeserializationException: not null, RawData.Length: > 0 })   // without a body, the status may still tell
            return new(ClanErrorType.ServerError, "Deserialization exception for request to Clans service");
        // The substitute text fits no entry of the table, so the status alone then decides the
        // kind.
        string reason = ReasonIn(response.RawData) ?? "Unknown reason";
        return new(KindOf(reason, response.StatusCode), reason);
    }

    static ClanErrorType KindOf(string reason, int status)
    {
        // This status outranks the words: "clan was not found" with 400 gives InvalidInputData,
        // and with 404 ClanNotFound.
        if (status == 400)
            return ClanErrorType.InvalidInputData;
        foreach ((string words, ClanErrorType error, int? onlyWithStatus) in Reasons)
        {
            // An entry without a status is compared with the actual one and so fits any. "Text
            // index required" gives AppNotFound with 500, but with 503 the search goes on and ends
            // in ServerError.
            if (reason.Contains(words, StringComparison.OrdinalIgnoreCase) && (onlyWithStatus ?? status) == status)
                return error;
        }
        return ClanErrorType.ServerError;
    }

    /// <summary>
    /// Null stands for no body, an empty one, one without a reason and one that cannot be read.
    /// </summary>
    static string? ReasonIn(byte[]? body)
    {
        try
        {
            return body is { Length: > 0 } ? PlatformJson.Read<ErrorResponse>(body)?.Reason : null;
        }
        catch (JsonException)   // the answer to leaving may have a flag there
        {
            return null;
        }
    }
}
