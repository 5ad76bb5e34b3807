namespace Engine;

/// <summary>Collects what the game wants heard. Playing it is the window's business.</summary>
public sealed class SoundPlayer
{
    readonly List<Sound> _waiting = [], _started = [];

    /// <summary>The name of the piece in the content's "music" that repeats, or null. A change fades from one to the other.</summary>
    public string? Music { get; set; }

    /// <summary>How loud the game mixes the music just now. The player's <see cref="MusicVolume"/> multiplies it.</summary>
    public float MusicLevel { get; set; } = 1;

    public float MusicVolume { get; set; } = 1;

    /// <summary>For everything but the music.</summary>
    public float SoundVolume { get; set; } = 1;

    /// <summary>The listener. Without one, distance makes nothing quieter.</summary>
    public SceneObject? Ear { get; set; }

    /// <summary>What the last frame began to play.</summary>
    public IReadOnlyList<Sound> Started => _started;

    /// <summary>Plays a sound once. Of several with one name in one frame only the loudest is heard.</summary>
    public void Play(Sound sound)
    {
        for (int i = 0; i < _waiting.Count; i++)
        {
            if (_waiting[i].Name != sound.Name)
                continue;
            if (VolumeOf(sound) > VolumeOf(_waiting[i]))
                _waiting[i] = sound;
            return;
        }
        _waiting.Add(sound);
    }

    /// <summary>How loud a sound is at the ear.</summary>
    public float VolumeOf(Sound sound)
    {
        float volume = sound.Volume * SoundVolume;
        if (sound.Place is not { } place || Ear.OrNull is not { } ear)
            return volume;
        return volume * MathF.Max(0, 1 - (Vector3.Distance(place, ear.Position) / sound.Reach));
    }

    internal void EndFrame()
    {
        _started.Clear();
        _started.AddRange(_waiting);
        _waiting.Clear();
    }
}
