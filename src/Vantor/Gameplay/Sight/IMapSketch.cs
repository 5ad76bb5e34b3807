namespace Vantor.Gameplay.Sight;

/// <summary>A place without rooms and without fog draws its own map.</summary>
public interface IMapSketch
{
    MapLayer Ground { get; }

    IReadOnlyList<Vector2[]> Outlines { get; }

    /// <summary>Besides those of the encounters.</summary>
    IEnumerable<MapIcon> Icons { get; }
}
