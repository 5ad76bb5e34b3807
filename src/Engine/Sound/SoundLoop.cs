namespace Engine;

/// <summary>Repeats a sound for as long as it is active.</summary>
public sealed class SoundLoop : Component
{
    /// <summary>If not, it is heard once, and its volume can still be changed on the way.</summary>
    public bool Repeats { get; set; } = true;

    /// <summary>It comes from wherever the object is; on an element of the interface, from everywhere.</summary>
    public Sound Sound
    {
        get => field with { Place = Object is Element ? null : Position };
        set;
    }
}
