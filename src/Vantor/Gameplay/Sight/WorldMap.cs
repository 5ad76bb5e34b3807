using Vantor.GameData.Tuning;

namespace Vantor.Gameplay.Sight;

/// <summary>How large a level is and how much of it the hero has come near, and from these how far its map can be zoomed.</summary>
public sealed class WorldMap
{
    readonly MapTweakable _tuning;
    readonly float _yaw;
    readonly Area _whole;

    /// <param name="yaw">The heading, in radians, that is up on the map.</param>
    public WorldMap(Area level, float yaw, Vector3 hero, MapTweakable tuning)
    {
        (_tuning, _yaw) = (tuning, yaw);
        _whole = new Area(level.Centre, level.Centre).Grow((LongerSide(level) / 2) + tuning.MapPaddingWorldUnits);
        Visited = Surroundings(hero);
    }

    /// <summary>Only ever grows.</summary>
    public Area Visited { get; private set; }

    /// <summary>At zoom 1 the whole level fits the map's height; at this zoom all that was visited does.</summary>
    public float MinZoomLevel => _tuning.MinZoomLevel * Side / LongerSide(Visited);

    /// <summary>At this zoom the map is as high as the hero's sight is wide.</summary>
    public float MaxZoomLevel => Side / 2 / _tuning.VisionRadius;

    float Side => _whole.Size.X;

    public void Visit(Vector3 hero) => Include(Surroundings(hero));

    public void VisitAll() => Include(_whole);

    /// <summary>Where the two limits cross, the lower one holds.</summary>
    public float ClampZoomLevel(float zoom) => MathF.Max(MathF.Min(zoom, MaxZoomLevel), MinZoomLevel);

    /// <summary>All that was visited, on a picture of some height.</summary>
    public MapView Overview(float pictureHeight) => new(Visited.Centre, MinZoomLevel, _yaw, pictureHeight / Side);

    /// <summary>Zooms as far as the limits allow, and keeps what lies under a spot of the picture in its place.</summary>
    public MapView ZoomAt(MapView view, Vector2 spot, float change)
    {
        MapView zoomed = view with { Zoom = ClampZoomLevel(view.Zoom + change) };
        return zoomed with { Centre = view.Centre + (view.MapToWorld(spot) - zoomed.MapToWorld(spot)).Flat() };
    }

    /// <summary>Icons keep their size on the screen, but grow a little as one zooms in.</summary>
    public float IconScaleAt(float zoom) =>
        float.Lerp(_tuning.MinZoomIconScale, _tuning.MaxZoomIconScale, MaxZoomLevel == 1 ? 0 : Math.Clamp((zoom - 1) / (MaxZoomLevel - 1), 0, 1));

    static float LongerSide(Area area) => MathF.Max(area.Size.X, area.Size.Y);

    Area Surroundings(Vector3 hero) => new Area(hero.Flat(), hero.Flat()).Grow(_tuning.VisionRadius);

    void Include(Area area) => Visited = Visited.With(area.Min).With(area.Max);
}
