namespace Vantor.Interface.Widgets;

/// <summary>Stands on the icon of a reward and says how copies of it fly to their counter.</summary>
public sealed class ResourceFlyer : Component
{
    /// <summary>Chooses the counter where a flight names no target. That of pet experience must name one.</summary>
    public VantorResources.Resource Type { get; set; }

    public bool UseTargetImageInsteadOfSource { get; set; }

    /// <summary>The seconds that one copy flies, and over which all of them start.</summary>
    public float Duration { get; set; } = 0.5f;

    /// <summary>In canvas units.</summary>
    public float WaveAmplitude { get; set; } = 100;

    /// <summary>In half waves for the whole way.</summary>
    public float WaveFrequency { get; set; } = 1;

    public float ExtraScaleInTheMiddle { get; set; } = 1;
    public float ExtraScaleInTheEnd { get; set; }

    /// <summary>Lets the swelling begin and end gently.</summary>
    public bool ExtraScaleInTheMiddleSofter { get; set; }

    public int MaxIcons { get; set; } = 15;

    internal float ScaleAt(float t)
    {
        float bump = ExtraScaleInTheMiddleSofter ? (1 - float.CosPi(2 * t)) / 2 : float.SinPi(t);
        return (1 + (bump * ExtraScaleInTheMiddle)) * (1 + (t * ExtraScaleInTheEnd));
    }

    /// <summary>How far a copy is beside the straight line; at both ends it is on it.</summary>
    internal float SwayAt(float t, float phase, float frequency) =>
        WaveAmplitude * MathF.Min(t, 1 - t) * MathF.Sin(phase + (MathF.PI * t * frequency));
}
