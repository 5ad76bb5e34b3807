/*
 * Begin must come before the first update, as it sets the clip, the source, the time left and the
 * loop that OnUpdate works on. Each update either follows the listener's distance or fades, and
 * destroys the object once the fade or the time runs out.
 */
namespace Vantor.Audio;

/// <summary>Plays a sound while its source lives, and lets it die away afterwards.</summary>
sealed class TiedSound : Component
{
    const float FadeSeconds = 0.5f;

    SoundLoop _loop = null!;
    AudioClipWithProperties _clip = null!;
    SceneObject? _source;
    float _volume, _fade = 1, _secondsLeft;

    public void Begin(string variant, AudioClipWithProperties clip, SceneObject? source)
    {
        (_clip, _source, _secondsLeft) = (clip, source, clip.Loop ? float.PositiveInfinity : ClipLength.SecondsOf(variant));
        _volume = clip.VolumeAt(Game.Current.Sounds.Ear, source);
        _loop = Object.Add<SoundLoop>(loop => loop.Sound = new(variant, Volume: _volume, Reach: float.PositiveInfinity));
        _loop.Repeats = clip.Loop;
    }

    protected override void OnUpdate()
    {
        // The volume keeps its last value while fading, so the sound dies away from there: after
        // 0.25 s it is at half.
        if (_source == null || (_clip.Falloff != null && Game.Sounds.Ear == null))
            _fade -= Time.UnscaledDelta / FadeSeconds;
        else
            _volume = _clip.VolumeAt(Game.Sounds.Ear, _source);

        // A looping clip starts at infinity and stays there, so only the fade ends it.
        _secondsLeft -= Time.UnscaledDelta;
        if (_fade > 0 && _secondsLeft > 0)
            _loop.Sound = _loop.Sound with { Volume = _volume * _fade };
        else
            Object.Destroy();
    }
}
