using System.Collections.Concurrent;
using Vantor.Bot;
using Vantor.Bot.Lives;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return 2;
}

if (Directory.Exists(options.DataFolder) && Directory.EnumerateFileSystemEntries(options.DataFolder).Any())
{
    Console.Error.WriteLine($"'{options.DataFolder}' isn't empty. The bot begins a new life, and touches nobody's save.");
    return 2;
}

string folder = options.DataFolder ?? Directory.CreateTempSubdirectory("vantor-bot").FullName;
int[] seeds = [.. Enumerable.Range(options.Seed, options.Heroes)];
Life[] lives = [.. seeds.Select(seed => new Life(options.Temper, seed, seeds.Length == 1 ? folder : Path.Combine(folder, $"hero-{seed}")))];
int failures = 0;
Parallel.ForEach(
    Partitioner.Create(lives.Zip(seeds), EnumerablePartitionerOptions.NoBuffering),
    new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount },
    hero => Play(hero.First, hero.Second));

Console.WriteLine(options.TellsStory ? string.Join("\n\n", lives.Select(life => string.Join('\n', life.Diary.Lines))) : Tables.Of(lives));
if (options.DataFolder is null)
    Directory.Delete(folder, recursive: true);
return failures == 0 ? 0 : 1;

void Play(Life life, int seed)
{
    try
    {
        life.PlayUntil(() => life.Diary.Played.TotalHours >= options.Hours);
    }
    catch (Exception error)
    {
        Interlocked.Increment(ref failures);
        Console.Error.WriteLine($"The hero of seed {seed} didn't get further than this:\n{life.Diary.LastPage()}\n{error}\n");
    }
}
