namespace Engine;

/// <summary>One layer of what a model shows: a moment of a clip, mixed over the layers before it by a share from 0 to 1.</summary>
public readonly record struct Pose(string Clip, float Time, float Share, bool IsUpperBody);
