/*
 * Turns the reports of all lives into one Markdown text: tables that set the tempers side by side,
 * a line for each life that stopped, and then a section for each temper. Within a section the rows
 * are either run numbers, through Numbered, or difficulties, through ByDifficulty. The methods
 * only describe their tables; the cells are computed when Of joins the parts.
 */
using Vantor.Bot.Runs;

namespace Vantor.Bot.Lives;

/// <summary>What many lives come to, as Markdown, to be held against the tables of the balancing model.</summary>
static class Tables
{
    const double Megabyte = 1 << 20;
    /// <summary>
    /// Places of a run within its life, counted from one. They must stay above zero, as Numbered
    /// subtracts one.
    /// </summary>
    static readonly int[] FirstRuns = [1, 3, 5, 7, 10], LaterRuns = [8, 39, 78, 140, 180];

    public static string Of(LifeReport[] lives)
    {
        (string Name, LifeReport[] Lives)[] tempers = [.. lives.GroupBy(life => life.Temper).Select(same => (same.Key, same.ToArray()))
            .OrderBy(same => same.Key)];
        // Strings and tables of different item types stand together here as objects, and the join
        // calls ToString on each.
        object[] parts =
        [
            Lives(tempers),
            Memory(tempers),
            .. lives.Where(life => life.Stop != null).Select(life => $"STOPPED: the {life.Temper} hero of seed {life.Seed}."),
            .. tempers.SelectMany(same =>
                (object[])[$"## {same.Name}", Beginning(same.Lives), Progress(same.Lives), Outfit(same.Lives), Quests(same.Lives)]),
        ];
        return string.Join("\n\n", parts);
    }

    /// <summary>
    /// An item is a whole life, so a Column adds up a temper while a Spread shows how its heroes
    /// differ: three lives of 10, 12 and 14 runs give "12 (10-14)".
    /// </summary>
    static Table<LifeReport> Lives((string, LifeReport[])[] tempers) => new Table<LifeReport>("temper", tempers)
        .Column("heroes", lives => lives.Length)
        .Column("stopped", lives => lives.Count(life => life.Stop != null))
        .Column("hours", lives => lives.Sum(life => life.Played.TotalHours))
        .Column("million frames", lives => lives.Sum(life => life.Frames) / 1e6)
        .Spread("runs", life => life.Runs.Count)
        .Spread("revivals", life => life.Runs.Sum(run => run.Revivals))
        .Spread("deaths", life => life.Runs.Count(run => run.Ending == Ending.Died))
        .Spread("minutes without a quest", life => life.Waited.TotalMinutes);

    /// <summary>
    /// OfType drops the lives without a measurement. A temper that has none left loses its row.
    /// Growth is taken within each life before the largest is chosen, so it can't be worked out
    /// from the two columns before it.
    /// </summary>
    static Table<MemoryUse> Memory((string Name, LifeReport[] Lives)[] tempers) =>
        new Table<MemoryUse>("managed memory",
            tempers.Select(same => (same.Name, same.Lives.Select(life => life.Memory).OfType<MemoryUse>().ToArray())))
            .Spread("early, MB", use => use.Early / Megabyte)
            .Spread("at the end, MB", use => use.Last / Megabyte)
            .Column("largest growth, MB", uses => uses.Max(use => use.Last - use.Early) / Megabyte);

    static Table<RunReport> Beginning(LifeReport[] lives) => Numbered(lives, FirstRuns)
        .Mean("starts at minute", run => run.Start.TotalMinutes)
        .Mean("hero level", run => run.Hero.Level)
        .Share("won", run => run.Ending == Ending.Won)
        .Spread("health lost, %", run => 100 * run.HealthLost)
        .Spread("lowest health, %", run => 100 * run.LowestHealth);

    static Table<RunReport> Progress(LifeReport[] lives) => Numbered(lives, LaterRuns)
        .Mean("hour", run => run.Start.TotalHours)
        .Spread("trophies", run => run.Hero.Trophies)
        .Spread("hero level", run => run.Hero.Level)
        .Spread("coins earned", run => run.Hero.CoinsEarned)
        .Spread("coins left", run => run.Hero.Coins)
        .Mean("mastery points spent", run => run.Hero.MasteryPointsSpent)
        .Mean("points left", run => run.Hero.MasteryPointsLeft)
        .Mean("revive tokens", run => run.Hero.ReviveTokens);

    /// <summary>
    /// Uses the same run numbers as Progress, so that the rows of both tables can be read together.
    /// </summary>
    static Table<RunReport> Outfit(LifeReport[] lives) => Numbered(lives, LaterRuns)
        .Mean("weapon level", run => run.Hero.WeaponLevel)
        .Mean("its mastery", run => run.Hero.WeaponMastery)
        .Mean("armor level", run => run.Hero.ArmorLevel)
        .Mean("affixes", run => run.Hero.Affixes)
        .Mean("pet level", run => run.Hero.PetLevel);

    /// <summary>
    /// Both columns about fight time divide sums and not the ratios of single runs, so a run
    /// without fights does no harm. Runs with 60 seconds in 2 fights and 40 seconds in 8 give 10
    /// seconds a fight, where the mean of their ratios would be 17.5.
    /// </summary>
    static Table<RunReport> Quests(LifeReport[] lives) => new Table<RunReport>("generated quests", ByDifficulty(lives))
        .Column("runs", runs => runs.Length)
        .Share("won", run => run.Ending == Ending.Won)
        .Share("won without a revive token", run => run is { Ending: Ending.Won, Revivals: 0 })
        .Spread("health lost, %", run => 100 * run.HealthLost)
        .Mean("fights", run => run.Fights)
        .Mean("spells", run => run.Casts)
        .Column("seconds a fight", runs => SecondsInFights(runs) / runs.Sum(run => run.Fights))
        .Spread("minutes", run => run.Length.TotalMinutes)
        .Column("of them in fights, %", runs => 100 * SecondsInFights(runs) / runs.Sum(run => run.Length.TotalSeconds));

    static double SecondsInFights(RunReport[] runs) => runs.Sum(run => run.FightTime.TotalSeconds);

    /// <summary>
    /// Run 39 is found by skipping 38. A life with fewer runs adds nothing, so later rows can rest
    /// on fewer lives than early ones, and a number that no life reached has no row.
    /// </summary>
    static Table<RunReport> Numbered(LifeReport[] lives, int[] numbers) =>
        new("run", numbers.Select(number => ($"{number}", lives.SelectMany(life => life.Runs.Skip(number - 1).Take(1)).ToArray())));

    /// <summary>
    /// The rows go from the least daring difficulty to the most, by the mean of their runs, and not
    /// by name.
    /// </summary>
    static IEnumerable<(string, RunReport[])> ByDifficulty(LifeReport[] lives) => lives.SelectMany(life => life.Runs).Where(run => run.IsGenerated)
        .GroupBy(run => run.Difficulty).OrderBy(same => same.Average(run => run.Daring)).Select(same => (same.Key, same.ToArray()));
}
