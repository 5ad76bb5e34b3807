/*
 * Spreads the seeds from options.Seed upwards over parallel workers, passes over those whose whole
 * life is in the archive, and files a report for each of the others. Live turns an exception into
 * the text of Stop instead of letting it out. The life calls IsOver between runs, which also
 * measures the memory on the way.
 */
using System.Collections.Concurrent;

namespace Vantor.Bot.Lives;

/// <summary>Plays the lives that the command line asks for, and files each as soon as it ends. One that stops doesn't stop the others.</summary>
sealed class Batch(Options options, Archive archive, string saves)
{
    const int RunsBeforeEarlyMemory = 12;

    bool IsAlone => options.Jobs == 1 || options.Heroes == 1;

    /// <summary>
    /// Without buffering a worker takes one seed at a time; in chunks, long lives could queue
    /// behind one worker while others idle.
    /// </summary>
    public void Play() => Parallel.ForEach(
        Partitioner.Create(Enumerable.Range(options.Seed, options.Heroes), EnumerablePartitionerOptions.NoBuffering),
        new ParallelOptions { MaxDegreeOfParallelism = options.Jobs },
        seed =>
        {
            if (!archive.HasWholeLife(options.Temper, seed))
                archive.Add(Live(seed));
        });

    LifeReport Live(int seed)
    {
        string folder = options.Heroes == 1 ? saves : Path.Combine(saves, $"hero-{seed}");
        var life = new Life(options.Temper, seed, folder) { RunsPerEvening = options.RunsPerEvening };
        MemoryUse? memory = null;
        string? stop = null;
        try
        {
            life.PlayUntil(IsOver);
        }
        catch (Exception error)
        {
            stop = $"{life.Diary.LastPage()}\n{error}";
            Console.Error.WriteLine($"The {options.Temper.Name} hero of seed {seed} didn't get further than this:\n{stop}\n");
        }

        if (options.TellsStory)
            Console.WriteLine(string.Join('\n', life.Diary.Lines) + '\n');
        return new(options.Temper.Name, seed, life.Diary.Played, life.Diary.Waited, life.Frames, stop, memory, life.Runs);

        bool IsOver()
        {
            bool isOver = life.Diary.Played.TotalHours >= options.Hours;
            // The count covers the whole process, so a second life would blur it, and a story
            // still needs the pages dropped here.
            if (IsAlone && !options.TellsStory && (isOver || life.Runs.Count == RunsBeforeEarlyMemory))
            {
                life.Diary.KeepOnlyLastPage();
                long bytes = GC.GetTotalMemory(forceFullCollection: true);
                // The first measurement fills both numbers; later ones keep Early and replace
                // Last.
                memory = new(memory?.Early ?? bytes, bytes);
            }

            return isOver;
        }
    }
}
