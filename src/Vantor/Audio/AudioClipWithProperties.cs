namespace Vantor.Audio;

/// <summary>The sound of one event, and how it is played.</summary>
public sealed record AudioClipWithProperties
{
    /// <summary>Its variants, as names of files in "effects". One that has several may also vary in pitch; a single one keeps its own.</summary>
    public string[] Clips { get; init; } = [];

    public float Volume { get; init; } = 1;

    /// <summary>It repeats until its source is gone.</summary>
    public bool Loop { get; init; }

    /// <summary>Though it plays once, it follows its source's distance and dies away with it, as a loop does.</summary>
    public bool TiedToObjectLifecycle { get; init; }

    public bool OnlyOncePerFrame { get; init; }
    public bool MuteMusicDuringClip { get; init; }

    /// <summary>Without one the sound is equally loud everywhere.</summary>
    public Falloff? Falloff { get; init; }

    /// <summary>How loud it arrives. What fades with distance isn't heard at all while nobody listens.</summary>
    public float VolumeAt(SceneObject? listener, SceneObject? source)
    {
        if (Falloff is not { } falloff)
            return Volume;
        if (listener == null)
            return 0;
        return source is null ? Volume : Volume * falloff.ShareAt(Vector3.Distance(listener.Position, source.Position));
    }
}
