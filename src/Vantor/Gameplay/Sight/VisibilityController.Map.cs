using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.LevelGenerator;

namespace Vantor.Gameplay.Sight;

/// <summary>What the map is made of: the ground, the fog over it, the icons, and the places that a click may choose.</summary>
partial class VisibilityController
{
    List<EncounterContainer> _containers = [];
    Component[] _waypoints = [];
    MapLayer? _groundLayer;
    int? _paintedMesh;   // its version
    bool _freeTeleport;

    /// <summary>Null in a dungeon, whose map is made from its floors.</summary>
    public IMapSketch? Sketch => Game.World.Find<IMapSketch>();

    public bool TeleportIsAvailable => _freeTeleport || ActiveWaypoints.Any();

    /// <summary>The floors, darker where something stands in the way.</summary>
    public MapLayer GroundLayer => _groundLayer ??= Sketch?.Ground ?? MapPainter.PaintGround(_ground!.Floors, _ground.Mesh, Tuning);

    /// <summary>Closed lines around all floor, and the walls between rooms that touch.</summary>
    public IReadOnlyList<Vector2[]> Outlines =>
        field ??= Sketch?.Outlines ?? [.. FloorOutline.Trace(_ground!.Floors), .. Game.World.Find<LevelGrid>()?.InnerWalls ?? []];

    IEnumerable<Component> ActiveWaypoints => _waypoints.Where(waypoint => waypoint != null && IsWaypointActive(waypoint as IEncounter));

    public static bool IsWaypointActive(IEncounter? encounter) =>
        encounter is TeleportWaypointEncounter { IsActivated: true } or DungeonExitEncounter { WaypointActivated: true };

    /// <summary>Covers what the hero has never seen.</summary>
    public MapLayer PaintFog() => MapPainter.PaintFog(_ground!.Fog, Tuning.BgColor);

    /// <summary>The hero's place, and one in every few metres of what he has seen.</summary>
    public IEnumerable<Vector3> SeenPlaces()
    {
        const float Step = 1.5f;
        yield return Position;
        for (float x = Map.Visited.Min.X; x < Map.Visited.Max.X; x += Step)
        {
            for (float z = Map.Visited.Min.Y; z < Map.Visited.Max.Y; z += Step)
            {
                if (_ground!.Fog.IsExplored(new(x, 0, z)))
                    yield return new(x, 0, z);
            }
        }
    }

    /// <summary>Lets the map show the obstacles as they stand now.</summary>
    public void RecalculateNavMesh()
    {
        if (_paintedMesh != _ground!.Mesh.Version)
            (_groundLayer, _paintedMesh) = (null, _ground.Mesh.Version);
    }

    /// <summary>The icons of all that has been seen and is still there, and above them those of the waypoints that are awake.</summary>
    public List<MapIcon> FindMapIcons() =>
    [
        .. _containers.Where(container => container.IsActive && WasSeen(container))
            .Select(container => MapIcon.Of(container, PlayerState.CharacterData.CurrentDungeonQuest)).OfType<MapIcon>(),
        .. Sketch?.Icons ?? [],
        .. ActiveWaypoints.OfType<TeleportWaypointEncounter>()
            .Select(waypoint => new MapIcon(waypoint.Position, [Tuning.TeleportIcon], Tuning.TeleportIconActiveColor)),
    ];

    public void RemoveMapIcon(EncounterContainer container) => _containers.Remove(container);

    /// <summary>Where a click on the map would send the hero, if anywhere.</summary>
    public Vector3? MapToTeleport(MapView view, Vector2 spot)
    {
        Vector3 point = view.MapToWorld(spot);
        if (_freeTeleport)
            return _ground!.Fog.IsExplored(point) ? _ground.Mesh.FindNearest(point, within: 1) : null;
        Vector3? nearest = ActiveWaypoints.MinBy(waypoint => Vector3.Distance(waypoint.Position, point))?.Position;
        return nearest is { } place && Vector2.Distance(view.WorldToMap(place), spot) < Tuning.TeleportActivationRange ? place : null;
    }

    public void DebugFreeTeleport() => _freeTeleport = true;

    /// <summary>Nobody sees into the middle of a shut door, so for a gate the ground on either side counts.</summary>
    bool WasSeen(EncounterContainer container)
    {
        Vector3 side = container.Holds<GateEncounter>() ? container.Object.Forward : Vector3.Zero;
        return _ground!.Fog.IsExplored(container.Position + side) || _ground.Fog.IsExplored(container.Position - side);
    }

    static bool IsWaypoint(IEncounter encounter) => encounter is TeleportWaypointEncounter or DungeonExitEncounter;
}
