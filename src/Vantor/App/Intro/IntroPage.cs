/*
 * Plays one page. PlayAsync wakes the page, starts its clip and, if the shot has a bell, the
 * tolling, then waits for the typewriter and shows the prompt. Meanwhile the clip calls Pose with
 * its progress from 0 to 1, and OnUpdate moves the arrow and the waves in each frame.
 */
using Vantor.Audio;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.App.Intro;

/// <summary>One page of the opening: its picture moves while its text is written.</summary>
public sealed partial class IntroPage : Component
{
    const string Clip = "Show";
    /// <summary>
    /// Both the pause between strokes and the life of a wave, so sound and rings keep the same
    /// beat.
    /// </summary>
    const float RingSeconds = 2.4f;
    const int Strokes = 12;

    static readonly Colour Midnight = Colour.White.Mix(Theme.Mana, 0.45f).Mix(Theme.Night, 0.22f);

    Shot _shot = null!;
    MotionPlayer _animation = null!;

    /// <summary>Ends when the text stands. Returns whether the player cut the writing short.</summary>
    public async Task<bool> PlayAsync(CancellationToken token)
    {
        // IntroScene hides all pages before it plays the first, so each one has to wake itself.
        Object.IsActive = true;
        _animation.Play(Clip);
        if (_shot.Bell != null)
            Run(TollAsync);
        bool wasCutShort = await Object.Find<Typewriter>()!.WriteAsync(token);
        _prompt.FadeTo(1, Theme.Count).Drop(this);
        return wasCutShort;
    }

    protected override void OnUpdate()
    {
        _arrow.Shift = new(8 * Motions.Pulse(), 0);
        // Turns the bell's place in the whole picture into a place in the visible part. With the
        // source at corner (0.315, 0.05) and size 0.44, the bell at (0.535, 0.28) lies at about
        // (0.5, 0.52) of the element.
        if (_shot.Bell is { } bell)
            Ring(from: (bell - _picture.Source.Corner) / _picture.Source.Size * _picture.Size);
    }

    static async Task TollAsync(CancellationToken token)
    {
        for (int stroke = 0; stroke < Strokes; stroke++)
        {
            VantorAudio.HandleAudioEvent("bell_toll");
            await Frame.Delay(RingSeconds, token);
        }
    }

    void Pose(float t)
    {
        float way = Ease.InOut(t);
        _picture.Source = new(Vector2.Lerp(_shot.From.Corner, _shot.To.Corner, way), Vector2.Lerp(_shot.From.Size, _shot.To.Size, way));
        _echo.Source = _picture.Source;
        _picture.Colour = Colour.White.Mix(Midnight, _shot.Bell is null ? 0 : way);
        // Stays at the smallest scale until t is 0.75 and grows in the last quarter: 0.875 gives
        // 0.5 before easing. The lower limit keeps the scale above zero.
        _visitor.Scale = new(MathF.Max(0.001f, Ease.OutBack(Math.Clamp((4 * t) - 3, 0, 1))));

        // A page that goes on in the picture of the one before needs no fading in.
        if (_shot.From == Box.Unit)
            ((Element)Object).Opacity = MathF.Min(1, 3 * t);
    }

    void Ring(Vector2 from)
    {
        for (int i = 0; i < _waves.Length; i++)
        {
            // Spreads the waves evenly over one beat: halfway through it, three waves have the
            // ages 0.5, 0.83 and 0.17.
            float age = (float)(((Time.Elapsed / RingSeconds) + ((float)i / _waves.Length)) % 1);
            // The waves are anchored at the centre, so the shift is measured from there.
            _waves[i].Shift = from - (_picture.Size / 2);
            _waves[i].Scale = new(float.Lerp(0.25f, 1, Ease.Out(age)));
            // A wave appears within the first eighth of its life and then fades out as it grows;
            // the clip's progress brings in all of them slowly.
            _waves[i].Opacity = _animation.Progress * MathF.Min(1, 8 * age) * (1 - age);
        }
    }
}
