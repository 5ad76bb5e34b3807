/*
 * Take draws a first picture, advances the game to the wanted moment, warms up, and then times the
 * given number of frames through Turn. It sorts the times to read the median and the slow frames
 * by position, and returns the report as text. Turn is shared by the first picture, the warm-up
 * and the timed frames, so all do the same work.
 */
using System.Diagnostics;

namespace Vantor.Desktop.Hosting;

/// <summary>Plays in fixed steps without waiting for the display, and tells what that costs.</summary>
static class Measurement
{
    /// <summary>Drawn before the clock runs: shaders are compiled and scenery is merged when first needed.</summary>
    const int WarmUpFrames = 20;

    public static string Take(Game game, GameView view, float after, int frames)
    {
        using var process = Process.GetCurrentProcess();
        Turn(game, view);
        // Local time, to match the process's StartTime, which is subtracted below.
        DateTime firstPicture = DateTime.Now;
        Photograph.Advance(game, view, after);
        for (int i = 0; i < WarmUpFrames; i++)
            Turn(game, view);

        // Allocated before the counter is read, so the arrays don't count as the game's garbage.
        double[] logic = new double[frames], whole = new double[frames];
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++)
            (logic[i], whole[i]) = Turn(game, view);
        // Counts this thread only and drops the remainder. At least one frame is needed, here and
        // for the medians.
        long garbage = (GC.GetAllocatedBytesForCurrentThread() - allocated) / frames;

        // Each list is sorted by itself, so the two medians may come from different frames. Of 200
        // frames, the median is at index 100, and the slowest tenth starts at 180.
        Array.Sort(logic);
        Array.Sort(whole);
        Memory.GiveBack();   // or it would be chance how much garbage counts
        // Process keeps the figures it has read, so the memory must be asked for anew after the
        // collection.
        process.Refresh();
        return $"""
            {game.State<Display>().Quality} quality at {game.WindowSize.X}x{game.WindowSize.Y}, {frames} frames
            start to loading picture  {(view.Window.FirstShown - process.StartTime).TotalMilliseconds:0} ms
            start to first picture    {(firstPicture - process.StartTime).TotalMilliseconds:0} ms
            median frame              {whole[frames / 2]:0.0} ms ({1000 / whole[frames / 2]:0} a second), of it game logic {logic[frames / 2]:0.00} ms
            slowest tenth             {whole[frames * 9 / 10]:0.0} ms
            slowest frame             {whole[^1]:0.0} ms
            garbage per frame         {garbage} bytes
            memory                    {process.WorkingSet64 >> 20} MB, of it managed {GC.GetTotalMemory(forceFullCollection: false) >> 20} MB
            """;
    }

    static (double Logic, double Whole) Turn(Game game, GameView view)
    {
        // One start serves both times: the whole includes the logic, the drawing and the
        // presenting.
        long start = Stopwatch.GetTimestamp();
        game.Frame(Photograph.Step);
        TimeSpan logic = Stopwatch.GetElapsedTime(start);
        view.Draw();
        view.Window.Present();
        return (logic.TotalMilliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
