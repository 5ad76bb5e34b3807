namespace Engine;

/// <summary>A walkable point, and the patch that it lies in.</summary>
readonly record struct Foothold(Patch Patch, Vector2 Point);
