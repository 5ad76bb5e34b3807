namespace Vantor.LevelGenerator;

/// <summary>Something that stands outside the walls, perhaps only at some distance from them, in cells.</summary>
public sealed record OutsideDecorationItem(string Template, bool EnableDistanceConstraint = false, float MinDistance = 0, float MaxDistance = 0)
{
    public bool FitsAt(float distance) => !EnableDistanceConstraint || (MinDistance <= distance && distance <= MaxDistance);
}
