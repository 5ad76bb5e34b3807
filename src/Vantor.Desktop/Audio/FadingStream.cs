using Raylib_cs;

namespace Vantor.Desktop.Audio;

/// <summary>A file that plays over and over while it is read bit by bit. It starts silent and never changes its loudness at a stroke.</summary>
sealed class FadingStream(Music stream) : IDisposable
{
    float _share;

    public bool IsSilent => _share == 0;

    /// <summary>Null without a file, or with a broken one.</summary>
    public static FadingStream? Open(string? file)
    {
        if (file is null || Raylib.LoadMusicStream(file) is not { FrameCount: > 0 } stream)
            return null;
        Raylib.SetMusicVolume(stream, 0);
        Raylib.PlayMusicStream(stream);
        return new(stream);
    }

    /// <summary>Moves its share of a volume towards a goal, by one step at most, and keeps the sound card fed.</summary>
    public void Play(float goal, float step, float volume)
    {
        _share = MathF.Abs(goal - _share) <= step ? goal : _share + MathF.CopySign(step, goal - _share);
        Raylib.SetMusicVolume(stream, _share * volume);
        Raylib.UpdateMusicStream(stream);
    }

    public void Dispose() => Raylib.UnloadMusicStream(stream);
}
