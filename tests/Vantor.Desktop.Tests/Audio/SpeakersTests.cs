/*
 * Runs a headless game with real Speakers and measures what they send to the sound card. Raylib
 * calls Hear with each mixed block, and Hear passes peaks and frame counts to the tests through
 * static fields. A test sets up a sound, runs a frame, lets the speakers play, and waits on those
 * counts before it judges the loudness.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using Vantor.Desktop.Audio;

namespace Vantor.Desktop.Tests.Audio;

public sealed unsafe class SpeakersTests : IDisposable
{
    /// <summary>
    /// Static because the native callback has no instance, and volatile because it may write while
    /// a test is spinning on them. The peak grows until it is reset; the latest value covers only
    /// the last block.
    /// </summary>
    static volatile float _peak, _latest;
    /// <summary>
    /// The first counts all mixed frames, the second only those from the first audible block on.
    /// </summary>
    static volatile int _framesPassed, _framesHeard;

    readonly HeadlessGame _game = Game.Headless();
    readonly Speakers? _speakers;

    public SpeakersTests()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        _speakers = Speakers.Open(_game);
        Assert.SkipUnless(_speakers != null, "There is no sound card, not even the one of ./test that plays nothing.");
        Raylib.AttachAudioMixedProcessor(&Hear);
    }

    public void Dispose()
    {
        // The speakers go before the game that they were opened for.
        _speakers?.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void A_single_sound_is_over_when_it_has_been_heard_to_its_end_and_not_before()
    {
        using FadingStream sound = FadingStream.Open(_game.Assets.Locate("effects/pet_tiger.ogg"), repeats: false, volume: 0.5f)!;
        sound.Feed();
        Assert.False(sound.IsOver);
        // Starts loud, so that a sound that is over without one round of the loop fails the check
        // below.
        float last = 1;

        for (long start = Stopwatch.GetTimestamp(); !sound.IsOver; sound.Feed())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 30, "It never ends.");
            last = _latest;
            Thread.Sleep(5);
        }
        // The block heard last before the end has to be nearly silent; a sound cut off early would
        // still be loud here.
        Assert.InRange(last, 0, 0.001f);
    }

    [Fact]
    public void A_single_sound_that_follows_its_source_begins_at_its_own_volume()
    {
        _game.Scenes.Current.Child("Drum").Add<SoundLoop>(drum => (drum.Repeats, drum.Sound) = (false, new("bell_toll", Volume: 0.1f)));

        // The lower bound shows that it is heard at all, the upper one that it doesn't start out
        // louder.
        Assert.InRange(PeakAfterOneFrame(), 0.01f, 0.05f);
    }

    [Fact]
    public void Music_fades_in_however_long_a_frame_takes()
    {
        _game.Sounds.Music = "Music_City";
        // A single long step must not carry the fade to its end at once.
        _game.Step = 1.5f;

        Assert.InRange(PeakAfterOneFrame(), 0.0001f, 0.03f);
    }

    [Theory]
    [InlineData("splash")]
    [InlineData("victory")]   // a long one, read while it plays
    public void Sounds_that_are_switched_off_end_at_once_and_can_be_heard_again_afterwards(string sound)
    {
        _game.Sounds.Play(sound);
        Assert.NotEqual(0, PeakAfterOneFrame());

        _game.Sounds.SoundVolume = 0;
        _game.RunFrame();
        _speakers!.Play();
        // Noted after Play, so that the 4800 frames awaited are mixed after the switch and the
        // latest block can hold no earlier sound.
        int begin = _framesPassed;
        SpinWait.SpinUntil(() => _framesPassed - begin >= 4800, TimeSpan.FromSeconds(30));
        Assert.Equal(0, _latest);

        _game.Sounds.SoundVolume = 1;
        _game.Sounds.Play(sound);
        Assert.NotEqual(0, PeakAfterOneFrame());
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(void* samples, uint frames)
    {
        float peak = 0;
        // There are two samples to a frame, one for each channel: 512 frames make 1024 floats.
        foreach (float sample in new ReadOnlySpan<float>(samples, 2 * (int)frames))
            peak = MathF.Max(peak, MathF.Abs(sample));
        (_latest, _peak) = (peak, MathF.Max(peak, _peak));
        // The counts follow the peaks, so a test that sees enough frames also sees their loudness.
        _framesPassed += (int)frames;
        // Asks for the peak so far, not this block's: silence before the sound is left out, but
        // pauses within it count.
        if (_peak > 0)
            _framesHeard += (int)frames;
    }

    /// <summary>How loud the first tenth of a second is that reaches the sound card after one frame of the game.</summary>
    float PeakAfterOneFrame()
    {
        (_peak, _framesHeard) = (0, 0);
        _game.RunFrame();
        _speakers!.Play();
        Assert.True(SpinWait.SpinUntil(() => _framesHeard >= 4800, TimeSpan.FromSeconds(30)), "Nothing is heard.");
        return _peak;
    }
}
