using Raylib_cs;
using Voice = Raylib_cs.Sound;

namespace Vantor.Desktop.Audio;

/// <summary>
/// Sounds that are heard once. Short ones are kept in memory for a scene, each with a few voices, so that it can overlap itself.
/// Long ones would take megabytes and hold up a frame, and are read while they play.
/// </summary>
sealed class Effects : IDisposable
{
    const int MostVoices = 4;

    /// <summary>In bytes; this much plays for about a second and a half.</summary>
    const int LongFile = 13_000;

    /// <summary>A slightly changing pitch keeps steps and blows from sounding like a machine. Notes stay in tune.</summary>
    const float PitchSpread = 0.04f;

    readonly Dictionary<string, List<Voice>> _voices = [];
    readonly List<FadingStream> _streams = [];

    public void Play(string file, float volume, bool keepsPitch)
    {
        float pitch = keepsPitch ? 1 : 1 + (PitchSpread * ((2 * Random.Shared.NextSingle()) - 1));
        if (!_voices.TryGetValue(file, out List<Voice>? voices))
            _voices[file] = voices = new FileInfo(file).Length > LongFile ? [] : [Raylib.LoadSound(file)];
        if (voices.Count > 0)
            Play(voices, volume, pitch);
        else if (FadingStream.Open(file, repeats: false, volume) is { } stream)
            _streams.Add(stream.Tune(pitch));
    }

    /// <summary>Once after each frame: reads on in the long ones.</summary>
    public void GoOn()
    {
        for (int i = _streams.Count - 1; i >= 0; i--)
        {
            _streams[i].Feed();
            if (!_streams[i].IsOver)
                continue;
            _streams[i].Dispose();
            _streams.RemoveAt(i);
        }
    }

    /// <summary>Frees what isn't heard at the moment. The next scene has other sounds, and one that returns is read in a millisecond or two.</summary>
    public void Forget()
    {
        foreach ((string file, List<Voice> voices) in _voices)
        {
            if (!voices.Exists(voice => Raylib.IsSoundPlaying(voice)) && _voices.Remove(file))
                Free(voices);
        }
    }

    /// <summary>Ends whatever is still heard, and frees it all.</summary>
    public void Stop()
    {
        _streams.ForEach(stream => stream.Dispose());
        _streams.Clear();
        foreach (List<Voice> voices in _voices.Values)
            Free(voices);
        _voices.Clear();
    }

    public void Dispose() => Stop();

    static void Free(List<Voice> voices)
    {
        for (int i = voices.Count - 1; i > 0; i--)
            Raylib.UnloadSoundAlias(voices[i]);
        voices.Take(1).ToList().ForEach(Raylib.UnloadSound);
    }

    static void Play(List<Voice> voices, float volume, float pitch)
    {
        if (voices[0].FrameCount == 0)   // a broken file, of which Raylib has warned
            return;
        Voice voice = FreeVoice(voices);
        Raylib.SetSoundVolume(voice, volume);
        Raylib.SetSoundPitch(voice, pitch);
        Raylib.PlaySound(voice);
    }

    static Voice FreeVoice(List<Voice> voices)
    {
        foreach (Voice voice in voices)
        {
            if (!Raylib.IsSoundPlaying(voice))
                return voice;
        }
        if (voices.Count == MostVoices)
            return voices[Random.Shared.Next(MostVoices)];
        voices.Add(Raylib.LoadSoundAlias(voices[0]));
        return voices[^1];
    }
}
