namespace Tessary.Platform.Leaderboards;

/// <summary>One stored answer.</summary>
/// <param name="WriteTime">In universal time.</param>
readonly record struct LumeqCacheData(DateTime WriteTime, Entity<object>[]? Entities);
