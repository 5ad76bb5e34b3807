using System.Globalization;
using Vantor.Bot.Runs;
using Vantor.GameData;

namespace Vantor.Bot.Lives;

/// <summary>Averages over many lives, as Markdown, to be held against the tables of the balancing model.</summary>
static class Tables
{
    static readonly int[] FirstRuns = [1, 3, 5, 7, 10], LaterRuns = [8, 39, 78, 140, 200];

    public static string Of(Life[] lives)
    {
        RunReport[] runs = [.. lives.SelectMany(life => life.Runs)];
        return string.Join(
            "\n\n",
            FormattableString.Invariant($"{lives.Length} heroes, {lives.Sum(life => life.Diary.Played.TotalHours):F1} hours, {runs.Length} runs."),
            Table("run | starts at minute | hero level | health lost, % | lowest health, %", Numbered(lives, FirstRuns),
                run => run.Start.TotalMinutes, run => run.Level, run => 100 * run.HealthLost, run => 100 * run.LowestHealth),
            Table("run | hour | trophies | hero level | coins earned | seconds a fight", Numbered(lives, LaterRuns),
                run => run.Start.TotalHours, run => run.Trophies, run => run.Level, run => run.CoinsEarned,
                run => run.FightTime.TotalSeconds / Math.Max(1, run.Fights)),
            Table("generated quests | won, % | won without a revive token, % | died, % | health lost, % | fights | minutes", ByDifficulty(runs),
                run => Share(run.Ending == Ending.Won), run => Share(run is { Ending: Ending.Won, Revivals: 0 }),
                run => Share(run.Ending == Ending.Died), run => 100 * run.HealthLost, run => run.Fights, run => run.Length.TotalMinutes));
    }

    static double Share(bool isSo) => isSo ? 100 : 0;

    static IEnumerable<(string, RunReport[])> Numbered(Life[] lives, int[] numbers) =>
        numbers.Select(number => ($"{number}", lives.SelectMany(life => life.Runs.Skip(number - 1).Take(1)).ToArray()));

    static IEnumerable<(string, RunReport[])> ByDifficulty(RunReport[] runs) => runs.Where(run => run.Quest is DynamicQuestRecord)
        .GroupBy(run => run.Difficulty).OrderBy(group => group.Key.GeneratedQuestTrophyOffset)
        .Select(group => ($"{group.Key.DifficultyDisplayText} ({group.Count()})", group.ToArray()));

    static string Table(string head, IEnumerable<(string Name, RunReport[] Runs)> rows, params Func<RunReport, double>[] columns) => string.Join('\n',
    [
        $"| {head} |",
        string.Concat(Enumerable.Repeat("|---", columns.Length + 1)) + "|",
        .. rows.Where(row => row.Runs.Length > 0)
            .Select(row => $"| {row.Name} | {string.Join(" | ", columns.Select(column => Rounded(row.Runs.Average(column))))} |"),
    ]);

    static string Rounded(double value) => value.ToString(value < 10 ? "0.#" : "0", CultureInfo.InvariantCulture);
}
