using Raylib_cs;

namespace Vantor.Desktop.Audio;

/// <summary>A file that plays while it is read bit by bit, and fades from one loudness to the next.</summary>
sealed class FadingStream(Music stream) : IDisposable
{
    float _share;

    public bool IsSilent => _share == 0;

    /// <summary>Whether a single sound has been heard to its end.</summary>
    public bool IsOver => !Raylib.IsMusicStreamPlaying(stream);

    /// <summary>Null without a file, or with a broken one.</summary>
    public static FadingStream? Open(string? file, bool repeats = true, float volume = 0)
    {
        if (file is null || Raylib.LoadMusicStream(file) is not { FrameCount: > 0 } stream)
            return null;
        stream.Looping = repeats;
        Raylib.SetMusicVolume(stream, volume);
        Raylib.PlayMusicStream(stream);
        return new(stream) { _share = volume };
    }

    /// <summary>Moves its share of a volume towards a goal, by one step at most, and feeds the sound card.</summary>
    public void Play(float goal, float step, float volume)
    {
        _share = MathF.Abs(goal - _share) <= step ? goal : _share + MathF.CopySign(step, goal - _share);
        Raylib.SetMusicVolume(stream, _share * volume);
        Feed();
    }

    public FadingStream Tune(float pitch)
    {
        Raylib.SetMusicPitch(stream, pitch);
        return this;
    }

    public void Feed() => Raylib.UpdateMusicStream(stream);

    public void Dispose() => Raylib.UnloadMusicStream(stream);
}
