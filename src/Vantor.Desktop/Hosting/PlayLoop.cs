using System.Diagnostics;
using KVR.Modules.QualitySettings;
using Vantor.Desktop.Audio;
using Vantor.Tessary;

namespace Vantor.Desktop.Hosting;

/// <summary>The one loop of a game that somebody plays: run a frame, play its sounds, draw it, and hear the player until the next is due.</summary>
/// <param name="mayStepDown">Whether a machine that can't keep up gets a lower quality.</param>
sealed class PlayLoop(Game game, GameView view, Window window, bool mayStepDown) : IDisposable
{
    /// <summary>Without the focus frames still come, so that timers and reminders go on.</summary>
    const int IdleFrameRate = 10;

    /// <summary>Short, so that a click finds the pointer where it was.</summary>
    const int MillisecondsBetweenLooks = 2;

    /// <summary>A sound server that was restarted never answers the old sound, and the window must close all the same.</summary>
    static readonly TimeSpan PatienceWithSound = TimeSpan.FromSeconds(1);

    readonly Display _display = game.State<Display>();
    readonly Speakers? _speakers = Speakers.Open(game);
    readonly InputReader _input = new(game, window);
    readonly StopSignals _stop = new();
    readonly Pacer _pacer = new();
    readonly RhythmTrial _rhythm = new(window.WaitForDisplay);
    readonly SlownessWatch _slowness = new();
    readonly PowerSupply _power = new();
    readonly Stopwatch _clock = Stopwatch.StartNew();

    double Now => _clock.Elapsed.TotalSeconds;

    bool IsOver => _input.IsClosing || _stop.HasCome || _display.IsToClose;

    public void Run()
    {
        try
        {
            while (!IsOver)
            {
                Turn();
                ListenUntilDue();
            }
        }
        finally
        {
            game.HasFocus = false;   // reminders are scheduled when the focus goes
        }
    }

    public void Dispose()
    {
        Task.Run(() => _speakers?.Dispose()).Wait(PatienceWithSound);
        _stop.Dispose();
        _power.Dispose();
    }

    static void StepDown()
    {
        if (Quality.Instance is not { } quality || !quality.TryGetDecreasedQuality(out SimpleQuality lower))
            return;
        quality.SetQuality(lower);
        Log.Info($"The frames come too slowly: going on at {lower} quality.");
    }

    void Turn()
    {
        double began = Now, period = 1.0 / (game.HasFocus ? _display.FrameRate : IdleFrameRate);
        float seconds = _pacer.BeginFrame(began, period);
        bool isVisible = window.IsVisible;
        if (isVisible)
            game.WindowSize = window.Size.Vector;
        _display.IsPluggedIn = _power.IsPluggedIn;
        game.Frame(seconds);
        if (game.Assets.Damage is { } damage)
            throw damage;
        _speakers?.Play();
        PassOnWishes();
        if (!isVisible)
            return;
        view.Draw();
        game.IsPictureBehind = view.IsBehind;
        if (game.HasFocus)
        {
            _rhythm.Note(seconds, busy: Now - began, period);
            if (mayStepDown && game.Camera is not null && _slowness.IsTooSlow(seconds))
                StepDown();
        }
        _input.Read();
        window.Present();
    }

    void PassOnWishes()
    {
        if (_display.TextToCopy is { } text)
            Window.Copy(text);
        if (_display.IsToMinimise)
            Window.Minimise();
        (_display.TextToCopy, _display.IsToMinimise) = (null, false);
    }

    void ListenUntilDue()
    {
        for (_input.Read(); Now < _pacer.Due && !IsOver; _input.Read())
            Thread.Sleep(Math.Clamp((int)((_pacer.Due - Now) * 1000), 1, MillisecondsBetweenLooks));
    }
}
