using Vantor.Bot.Runs;

namespace Vantor.Bot.Lives;

/// <summary>What remains of a life for the tables.</summary>
/// <param name="Stop">The last page and the error, if it ended before its time.</param>
/// <param name="Memory">Null if other lives shared the process.</param>
sealed record LifeReport(
    string Temper, int Seed, TimeSpan Played, TimeSpan Waited, long Frames, string? Stop, MemoryUse? Memory, IReadOnlyList<RunReport> Runs);
