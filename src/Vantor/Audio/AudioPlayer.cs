using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;

namespace Vantor.Audio;

/// <summary>Decides whether a sound is heard, how loud, in which of its variants, and whether the music makes way for it.</summary>
sealed class AudioPlayer
{
    const float Inaudible = 0.01f;
    const float OwnMusicLevel = 0.85f, DuckedMusicLevel = 0.04f, DuckingSeconds = 0.2f;

    readonly Game _game = Game.Current;
    readonly Dictionary<AudioClipWithProperties, Rotation> _rotations = [];

    public AudioPlayer() => _game.Sounds.MusicLevel = OwnMusicLevel;

    public void Play(AudioClipWithProperties clip, SceneObject? source)
    {
        if (clip.Clips.Length == 0)   // its files are missing
            return;
        if (!_rotations.TryGetValue(clip, out Rotation? rotation))
            _rotations[clip] = rotation = new(clip.Clips);
        if (clip.OnlyOncePerFrame && rotation.LastFrame == _game.Time.Frame)
            return;

        if (clip.Loop || clip.TiedToObjectLifecycle)
            Tie(rotation.Next(_game.Time.Frame), clip, source);
        else if (clip.Falloff is null || _game.Sounds.Ear != null)
            PlayOnce(rotation, clip, clip.VolumeAt(_game.Sounds.Ear, source));
    }

    /// <summary>A method of its own, or every footstep would pay for the closure.</summary>
    void Tie(string file, AudioClipWithProperties clip, SceneObject? source) =>
        _game.Scenes.Persistent.Child("Sound").Add<TiedSound>(sound => sound.Begin(file, clip, source));

    void PlayOnce(Rotation rotation, AudioClipWithProperties clip, float volume)
    {
        bool isHeard = volume > Inaudible;
        if (!isHeard && !clip.MuteMusicDuringClip)
            return;
        string file = rotation.Next(_game.Time.Frame);
        if (isHeard)
            _game.Sounds.Play(new(file, Volume: volume, KeepsPitch: clip.Clips.Length == 1));
        if (clip.MuteMusicDuringClip)
            DuckMusicAsync(ClipLength.SecondsOf(file), _game.Scenes.Persistent.Token).Drop();
    }

    /// <summary>The music drops quickly and comes back evenly with the rest of the clip. Of two at once the later has the last word.</summary>
    async Task DuckMusicAsync(float clipSeconds, CancellationToken token)
    {
        for (float passed = 0; passed < clipSeconds; passed += Time.UnscaledDelta)
        {
            _game.Sounds.MusicLevel = passed <= DuckingSeconds
                ? float.Lerp(OwnMusicLevel, DuckedMusicLevel, passed / DuckingSeconds)
                : float.Lerp(DuckedMusicLevel, OwnMusicLevel, (passed - DuckingSeconds) / (clipSeconds - DuckingSeconds));
            await Frame.Next(token);
        }
        _game.Sounds.MusicLevel = OwnMusicLevel;
    }

    /// <summary>The variants of a sound, shuffled once and then taken in turns, so that none follows itself.</summary>
    sealed class Rotation
    {
        readonly string[] _order;
        int _next;

        public Rotation(string[] variants)
        {
            _order = [.. variants];
            _order.Shuffle(StaticRandom.Shared);
        }

        public long LastFrame { get; private set; } = -1;

        public string Next(long frame)
        {
            LastFrame = frame;
            _next = (_next + 1) % _order.Length;
            return _order[_next];
        }
    }
}
