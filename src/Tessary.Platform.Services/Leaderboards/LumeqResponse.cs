namespace Tessary.Platform.Leaderboards;

/// <summary>The body of every answer of the leaderboard service.</summary>
record struct LumeqResponse<T>(bool success, Entity<T>[]? members, string? reason);
