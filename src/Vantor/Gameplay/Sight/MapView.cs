namespace Vantor.Gameplay.Sight;

/// <summary>The part of the level that the map shows. Spots on the map count from its middle, to the right and downwards.</summary>
/// <param name="Centre">The x and z of the world that lie in the middle.</param>
/// <param name="Yaw">The heading, in radians, that is up.</param>
/// <param name="BaseScale">Units of the picture for a metre at zoom 1.</param>
public readonly record struct MapView(Vector2 Centre, float Zoom, float Yaw, float BaseScale)
{
    public float UnitsPerMetre => BaseScale * Zoom;

    Vector2 Up => GroundPlane.Heading(Yaw);

    public Vector2 WorldToMap(Vector3 point)
    {
        Vector2 way = (point.Flat() - Centre) * UnitsPerMetre;
        return new(Vector2.Dot(way, Up.Right()), -Vector2.Dot(way, Up));
    }

    public Vector3 MapToWorld(Vector2 spot) => (Centre + (((spot.X * Up.Right()) - (spot.Y * Up)) / UnitsPerMetre)).Raised();

    /// <summary>The level follows the pointer by that way.</summary>
    public MapView Dragged(Vector2 way) => this with { Centre = MapToWorld(-way).Flat() };
}
