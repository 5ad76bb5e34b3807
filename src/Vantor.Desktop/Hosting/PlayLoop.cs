using System.Diagnostics;
using Vantor.Desktop.Audio;

namespace Vantor.Desktop.Hosting;

/// <summary>The one loop of a game that somebody plays: hear the player, run a frame, draw it, play its sounds, wait.</summary>
static class PlayLoop
{
    /// <summary>Without the focus frames still come, so that timers and reminders go on.</summary>
    const int IdleFrameRate = 10;

    /// <summary>Raylib forgets a click that begins and ends between two looks at the mouse.</summary>
    const int MillisecondsBetweenLooks = 2;

    public static void Run(Game game, GameView view, Window window)
    {
        using Speakers? speakers = Speakers.Open(game);
        Display display = game.State<Display>();
        var input = new InputReader(game, window);
        var pacer = new Pacer();
        var rhythm = new RhythmTrial(window.WaitForDisplay);
        var clock = Stopwatch.StartNew();
        while (!input.IsClosing && !display.IsQuitting)
        {
            double began = clock.Elapsed.TotalSeconds, period = 1.0 / (game.HasFocus ? display.FrameRate : IdleFrameRate);
            float seconds = pacer.BeginFrame(began, period);
            game.WindowSize = window.IsVisible ? window.Size.Vector : game.WindowSize;
            game.Frame(seconds);
            speakers?.Play();
            if (window.IsVisible)
            {
                view.Draw();
                double busy = clock.Elapsed.TotalSeconds - began;
                input.Read();
                window.Present();
                if (game.HasFocus)
                    rhythm.Note(seconds, busy, period);
            }
            for (input.Read(); clock.Elapsed.TotalSeconds < pacer.Due && !input.IsClosing; input.Read())
                Thread.Sleep(Math.Clamp((int)((pacer.Due - clock.Elapsed.TotalSeconds) * 1000), 1, MillisecondsBetweenLooks));
        }
        game.HasFocus = false;   // the game saves when it loses the focus
    }
}
