namespace Engine;

/// <summary>A way of moving: its clip, and the metres per second at which the feet match the ground; 0 for standing.</summary>
public readonly record struct Gait(string Clip, float Speed);
