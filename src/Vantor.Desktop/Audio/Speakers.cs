using Raylib_cs;

namespace Vantor.Desktop.Audio;

/// <summary>Plays what a game wants heard. What goes on, music and loops, fades out while the window lacks the focus.</summary>
sealed class Speakers(Game game) : IDisposable
{
    const float MusicFadeSeconds = 1.2f, LoopFadeSeconds = 0.15f;

    /// <summary>No frame counts for more than this, or a long one would let the music jump in.</summary>
    const float LongestStep = 0.05f;

    /// <summary>Each stream has two buffers of this many samples: enough to play on through a long frame.</summary>
    const int StreamBuffer = 16384;

    readonly SoundFiles _files = new(game.Assets);
    readonly Effects _effects = new();
    readonly Dictionary<string, FadingStream?> _music = [];
    readonly Dictionary<(SoundLoop Loop, string Name), FadingStream?> _loops = [];
    Scene? _scene;

    /// <summary>Null on a machine without sound.</summary>
    public static Speakers? Open(Game game)
    {
        Alsa.Hush();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return null;
        Raylib.SetAudioStreamBufferSizeDefault(StreamBuffer);
        return new(game);
    }

    /// <summary>Once after each frame.</summary>
    public void Play()
    {
        if (_scene != game.Scenes.Current)
        {
            _scene = game.Scenes.Current;
            _effects.Forget();
        }
        IReadOnlyList<Engine.Sound> started = game.Sounds.Started;
        for (int i = 0; i < started.Count; i++)
        {
            if (game.Sounds.VolumeOf(started[i]) is > 0 and var volume && _files.Effect(started[i].Name) is { } file)
                _effects.Play(file, volume, started[i].KeepsPitch);
        }
        if (game.Sounds.SoundVolume == 0)
            _effects.Stop();
        _effects.GoOn();
        float seconds = MathF.Min(game.Time.UnscaledDelta, LongestStep);
        PlayMusic(seconds / MusicFadeSeconds);
        PlayLoops(seconds / LoopFadeSeconds);
    }

    public void Dispose()
    {
        foreach (FadingStream? stream in _music.Values.Concat(_loops.Values))
            stream?.Dispose();
        _effects.Dispose();
        Raylib.CloseAudioDevice();
    }

    void PlayMusic(float step)
    {
        string? wanted = game.Sounds.Music;
        if (wanted is not null && !_music.ContainsKey(wanted))
            _music[wanted] = FadingStream.Open(_files.Music(wanted));
        float share = game.HasFocus ? game.Sounds.MusicVolume : 0;
        foreach (var (name, stream) in _music)
        {
            stream?.Play(name == wanted ? share : 0, step, game.Sounds.MusicLevel);
            if (name != wanted && stream?.IsSilent != false && _music.Remove(name))
                stream?.Dispose();
        }
    }

    void PlayLoops(float step)
    {
        foreach (SoundLoop loop in game.World.FindAll<SoundLoop>())
        {
            if (IsHeard(loop) && !_loops.ContainsKey((loop, loop.Sound.Name)))
                _loops[(loop, loop.Sound.Name)] = Open(loop);
        }
        foreach (var (key, stream) in _loops)
        {
            bool isHeard = IsHeard(key.Loop) && key.Loop.Sound.Name == key.Name;
            stream?.Play(isHeard ? game.Sounds.VolumeOf(key.Loop.Sound) : 0, step, volume: 1);
            if (!isHeard && stream?.IsSilent != false && _loops.Remove(key))
                stream?.Dispose();
        }
    }

    /// <summary>What repeats fades in. A single sound would lose its attack by that.</summary>
    FadingStream? Open(SoundLoop loop) =>
        FadingStream.Open(_files.Effect(loop.Sound.Name), loop.Repeats, loop.Repeats ? 0 : game.Sounds.VolumeOf(loop.Sound));

    bool IsHeard(SoundLoop loop) => game.HasFocus && loop.IsActive && game.Sounds.VolumeOf(loop.Sound) > 0;
}
