namespace Vantor.Gameplay.Sight;

/// <summary>A level whose rooms touch. The map can't see that from its floors.</summary>
public interface IInnerWalls
{
    /// <summary>Both ends, in the world, of each piece of wall that has floor on either side.</summary>
    IEnumerable<Vector2[]> InnerWalls { get; }
}
