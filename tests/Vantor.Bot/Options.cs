/*
 * Turns the words of the command line into an immutable record. Parse takes a flag, or a name with
 * its value, from the front, parses the rest first and then lays its own setting over the result.
 * If an option comes twice, the first one therefore wins: "--heroes 2 --heroes 5" asks for 2. A
 * null from any step passes through all the others to Program, which then prints Usage.
 */
using System.Globalization;
using Vantor.Bot.Lives;

namespace Vantor.Bot;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    /// <summary>
    /// The defaults in brackets are plain text and have to be changed together with the properties
    /// below.
    /// </summary>
    public const string Usage = """
        Plays the game without a window, by mouse and keys.

          --heroes N        how many (1)
          --jobs N          of them side by side (one for each processor); memory is only measured with 1
          --hours H         of play, for each (1)
          --evening N       runs after which he closes the game until the next day (6)
          --seed S          of the first; the others count on from it (1)
          --careless        takes any quest, and casts when he thinks of it
          --restless        has fits of senseless input, clicks in bursts and twice, and closes the game at any moment
          --story           prints all that happened instead of the tables
          --data FOLDER     keeps the save there, for ./play --data FOLDER; several heroes get a folder each
          --reports FOLDER  files each life there when it ends, skips those that are there whole, and prints the tables of all
        """;

    public int Heroes { get; init; } = 1;
    public int Jobs { get; init; } = Environment.ProcessorCount;
    public double Hours { get; init; } = 1;
    public int RunsPerEvening { get; init; } = Life.UsualRunsPerEvening;
    /// <summary>
    /// With seed 5 and three heroes, the lives have the seeds 5, 6 and 7.
    /// </summary>
    public int Seed { get; init; } = 1;
    public bool IsCareless { get; init; }
    public bool IsRestless { get; init; }
    public bool TellsStory { get; init; }
    /// <summary>
    /// If null, Program puts the saves into a scratch folder that it deletes at the end.
    /// </summary>
    public string? DataFolder { get; init; }
    public string? ReportFolder { get; init; }

    /// <summary>
    /// Restlessness is laid over either of the two tempers, so both flags may be given together.
    /// </summary>
    public Temper Temper => (IsCareless ? Temper.Careless : Temper.Careful) with { IsRestless = IsRestless };

    /// <summary>Null if the words make no sense.</summary>
    public static Options? Parse(ReadOnlySpan<string> words) => words switch
    {
        [] => new(),
        ["--careless", .. var rest] => Parse(rest) is { } others ? others with { IsCareless = true } : null,
        ["--restless", .. var rest] => Parse(rest) is { } others ? others with { IsRestless = true } : null,
        ["--story", .. var rest] => Parse(rest) is { } others ? others with { TellsStory = true } : null,
        [string name, string value, .. var rest] => Parse(rest)?.With(name, value),
        _ => null,
    };

    /// <summary>
    /// A value that fails its check falls through to the last arm, so "--jobs 0" is refused just
    /// like an unknown name. No heroes at all are allowed: nothing is played, and the tables show
    /// what the report folder already holds. Hours are read with a decimal point whatever the
    /// language of the machine.
    /// </summary>
    Options? With(string name, string value) => name switch
    {
        "--heroes" when int.TryParse(value, out int heroes) && heroes >= 0 => this with { Heroes = heroes },
        "--jobs" when int.TryParse(value, out int jobs) && jobs > 0 => this with { Jobs = jobs },
        "--evening" when int.TryParse(value, out int runs) && runs > 0 => this with { RunsPerEvening = runs },
        "--hours" when double.TryParse(value, CultureInfo.InvariantCulture, out double hours) && hours > 0 => this with { Hours = hours },
        "--seed" when int.TryParse(value, out int seed) => this with { Seed = seed },
        "--data" => this with { DataFolder = value },
        "--reports" => this with { ReportFolder = value },
        _ => null,
    };
}
