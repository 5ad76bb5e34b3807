namespace Vantor.LevelGenerator.Geometry;

/// <summary>Where something stands and which way it looks, in metres.</summary>
readonly record struct Spot(Vector3 Position, Vector3 Facing);
