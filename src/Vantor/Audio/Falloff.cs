namespace Vantor.Audio;

/// <summary>A sound is at its full volume up to one distance, in metres, and silent from the other on.</summary>
public readonly record struct Falloff(float MinDistance, float MaxDistance)
{
    public float ShareAt(float distance) => 1 - Math.Clamp((distance - MinDistance) / (MaxDistance - MinDistance), 0, 1);
}
