namespace Engine;

/// <summary>Something that happens so many seconds into a clip: a foot comes down, an arrow leaves.</summary>
public readonly record struct ClipEvent(float Time, string Name);
