using Raylib_cs;
using Voice = Raylib_cs.Sound;

namespace Vantor.Desktop.Audio;

/// <summary>Short sounds, kept in memory from their first use. Each has a few voices, so that it can overlap itself.</summary>
sealed class Effects : IDisposable
{
    const int MostVoices = 4;

    /// <summary>A slightly changing pitch keeps steps and blows from sounding like a machine. Jingles stay in tune.</summary>
    const float PitchSpread = 0.04f;

    readonly Dictionary<string, List<Voice>> _voices = [];

    public void Play(string file, float volume, bool keepsPitch)
    {
        if (!_voices.TryGetValue(file, out List<Voice>? voices))
            _voices[file] = voices = [Raylib.LoadSound(file)];
        if (voices[0].FrameCount == 0)   // a broken file, of which Raylib has warned
            return;
        Voice voice = FreeVoice(voices);
        Raylib.SetSoundVolume(voice, volume);
        Raylib.SetSoundPitch(voice, keepsPitch ? 1 : 1 + (PitchSpread * ((2 * Random.Shared.NextSingle()) - 1)));
        Raylib.PlaySound(voice);
    }

    public void Dispose()
    {
        foreach (List<Voice> voices in _voices.Values)
        {
            foreach (Voice alias in voices.Skip(1))
                Raylib.UnloadSoundAlias(alias);
            Raylib.UnloadSound(voices[0]);
        }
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
