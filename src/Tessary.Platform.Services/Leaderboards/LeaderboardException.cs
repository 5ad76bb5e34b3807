namespace Tessary.Platform.Leaderboards;

/// <summary>Why a leaderboard wasn't read. It travels in a failed result, and is never thrown.</summary>
public sealed class LeaderboardException(string message, int statusCode, Exception? inner = null) : Exception(message, inner)
{
    /// <summary>The HTTP status, or what the networking reports where there was no answer.</summary>
    public int StatusCode { get; set; } = statusCode;

    public static LeaderboardException Unauthorized(Exception? inner = null) => new("unauthorized access", 401, inner);

    public static LeaderboardException NotFound(Exception? inner = null) => new("success on communication, but no entity was found", 404, inner);

    public static LeaderboardException BadRequest(Exception? inner = null) => new("bad request", 400, inner);

    public static LeaderboardException InternalServerError(Exception? inner = null) => new("internal server error", 500, inner);

    public static LeaderboardException Unknown(string message, int statusCode, Exception? inner = null) =>
        new($"unknown error\n{message}", statusCode, inner);
}
