using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;

namespace Vantor.Audio;

/// <summary>Decides whether a sound is heard, how loud, and in which of its variants.</summary>
sealed class AudioPlayer(Game game)
{
    const float Inaudible = 0.01f;

    readonly Dictionary<AudioClipWithProperties, Rotation> _rotations = [];

    public void Play(AudioClipWithProperties clip, SceneObject? source)
    {
        if (!_rotations.TryGetValue(clip, out Rotation? rotation))
            _rotations[clip] = rotation = new(clip.Clips);
        if (clip.OnlyOncePerFrame && rotation.LastFrame == game.Time.Frame)
            return;

        float volume = clip.VolumeAt(game.Sounds.Ear, source);
        if (clip.Loop)
            BeginLoop(rotation.Next(game.Time.Frame), clip, source);
        else if (volume > Inaudible)
            game.Sounds.Play(new(rotation.Next(game.Time.Frame), Volume: volume, LowersMusic: clip.MuteMusicDuringClip));
    }

    /// <summary>A method of its own, or every footstep would pay for the closure.</summary>
    void BeginLoop(string file, AudioClipWithProperties clip, SceneObject? source) =>
        game.Scenes.Persistent.Child("Sound").Add<TiedLoop>(loop => loop.Begin(file, clip, source));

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
