using Vantor.Audio;

namespace Vantor.Interface.Widgets;

/// <summary>Makes its element a button that is pressed or held for a time, and shows how far that has come.</summary>
public sealed class HeldButton : Component
{
    public Bar? ProgressImage { get; set; }

    /// <summary>The kit's buttons need none: they sound by themselves.</summary>
    public string? AudioEventOnClick { get; set; }

    public bool IsHeld { get; private set; }

    Element Button => (Element)Object;

    public async Task WhenTapAsync(CancellationToken token)
    {
        await Button.NextPress(token);
        VantorAudio.HandleAudioEvent(AudioEventOnClick);
    }

    public void SetProgress(float share) => ProgressImage?.Value = share;

    /// <summary>Waits until one press has lasted that long, in game time. A shorter one starts it anew.</summary>
    public async Task IsHeldForAsync(TimeSpan duration, CancellationToken token)
    {
        SetProgress(0);
        do
        {
            IsHeld = false;
            await Button.NextPress(token);
            IsHeld = true;
            await FillWhileHeld(duration.TotalSeconds, token);
        }
        while (!IsHeld);
    }

    async Task FillWhileHeld(double seconds, CancellationToken token)
    {
        try
        {
            for (double start = Time.Elapsed; IsHeld && Time.Elapsed - start < seconds;)
            {
                await Frame.Next(token);
                IsHeld = Game.Pointer.IsDown || Game.Keyboard.Held == Button;
                SetProgress((float)((Time.Elapsed - start) / seconds));
            }
        }
        finally
        {
            SetProgress(0);
        }
    }
}
