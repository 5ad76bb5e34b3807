/*
 * Plays one real sound through the audio device and checks when its stream reports that it is
 * over. The constructor opens the device, or skips the test if there is none, and Dispose closes
 * it after the test's own stream is disposed.
 */
using System.Diagnostics;
using Raylib_cs;
using Vantor.Desktop.Audio;

namespace Vantor.Desktop.Tests.Audio;

public sealed class FadingStreamTests : IDisposable
{
    public FadingStreamTests()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Alsa.Hush();
        Raylib.InitAudioDevice();
        Assert.SkipUnless(Raylib.IsAudioDeviceReady(), "There is no sound card, not even the one of ./test that plays nothing.");
    }

    public void Dispose() => Raylib.CloseAudioDevice();

    [Fact]
    public void A_single_sound_is_over_when_it_has_been_heard_to_its_end_and_not_before()
    {
        string file = new Assets(new GameSetup().ContentFolder).Locate("effects/gate.ogg");
        using FadingStream sound = FadingStream.Open(file, repeats: false)!.Tune(volume: 0.5f, pitch: 1);
        sound.Feed();
        Assert.False(sound.IsOver);

        // The stream is fed every 5 milliseconds until it is over; the limit of 30 seconds turns
        // an endless wait into a failure.
        for (long start = Stopwatch.GetTimestamp(); !sound.IsOver; sound.Feed())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 30, "It never ends.");
            Thread.Sleep(5);
        }
    }
}
