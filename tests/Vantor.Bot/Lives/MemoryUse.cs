namespace Vantor.Bot.Lives;

/// <summary>Managed bytes that are alive in the town: after the first runs, when the tables are loaded, and after the last.</summary>
sealed record MemoryUse(long Early, long Last);
