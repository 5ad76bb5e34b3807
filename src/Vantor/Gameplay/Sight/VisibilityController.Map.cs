using CorvaneCore.Logging;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;

namespace Vantor.Gameplay.Sight;

/// <summary>What the map is made of: the ground, the fog over it, the icons, and the places that a click may choose.</summary>
partial class VisibilityController
{
    /// <summary>Of the map's picture, in canvas units.</summary>
    public const float MapHeight = 900;

    static readonly ILogger Logger = LogManager.GetLogger<VisibilityController>();

    static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    readonly Dictionary<EncounterContainer, MapIcon> _seenIcons = [];
    List<EncounterContainer> _containers = [];
    Component[] _waypoints = [];
    MapLayer? _groundLayer;
    int? _paintedMesh;   // its version
    bool _freeTeleport;

    /// <param name="overridePosition">Where the icons stand, if not at their container.</param>
    public delegate void IconManipulation(
        EncounterContainer container, IReadOnlyList<string> sprites, Vector3? overridePosition, Colour colour, bool showBackground);

    /// <summary>What <see cref="RenderMap"/> has shown last.</summary>
    public MapView MapView { get; private set; }

    /// <summary>For the picture of the map, which lays itself out by <see cref="MapView"/>.</summary>
    public Action? OnMapRendered { get; set; }

    /// <summary>Those of all that was seen and is still there, and above them those of the waypoints that are awake.</summary>
    public IEnumerable<MapIcon> MapIcons =>
    [
        .. _containers.Where(container => container.IsActive).Select(_seenIcons.GetValueOrDefault).OfType<MapIcon>(),
        .. Sketch?.Icons ?? [],
        .. ActiveWaypoints.OfType<TeleportWaypointEncounter>()
            .Select(waypoint => new MapIcon(waypoint.Position, [Tuning.TeleportIcon], Tuning.TeleportIconActiveColor)),
    ];

    /// <summary>Null in a dungeon, whose map is made from its floors.</summary>
    public IMapSketch? Sketch => Game.World.Find<IMapSketch>();

    public bool TeleportIsAvailable => _freeTeleport || ActiveWaypoints.Any();

    /// <summary>The floors, darker where something stands in the way.</summary>
    public MapLayer GroundLayer => _groundLayer ??= MapPainter.PaintGround(_ground!.Floors, _ground.Mesh, Tuning);

    /// <summary>Closed lines around all floor, and the walls between rooms that touch.</summary>
    public IReadOnlyList<Vector2[]> Outlines =>
        field ??= [.. FloorOutline.Trace(_ground!.Floors), .. Game.World.Find<IInnerWalls>()?.InnerWalls ?? []];

    IEnumerable<Component> ActiveWaypoints => _waypoints.Where(waypoint => waypoint != null && IsWaypointActive(waypoint as IEncounter));

    public static bool IsWaypointActive(IEncounter? encounter) =>
        encounter is TeleportWaypointEncounter { IsActivated: true } or DungeonExitEncounter { WaypointActivated: true };

    /// <summary>Covers what the hero has never seen.</summary>
    public MapLayer PaintFog() => MapPainter.PaintFog(_ground!.Fog, Tuning.BgColor);

    /// <summary>Where ground that he has seen goes on into the fog: one point for each metre.</summary>
    public List<Vector3> FindOpenEnds()
    {
        List<Vector3> ends = [];
        Fog fog = _ground!.Fog;
        for (float x = fog.Area.Min.X; x < fog.Area.Max.X; x++)
        {
            for (float z = fog.Area.Min.Y; z < fog.Area.Max.Y; z++)
            {
                Vector3 point = new(x, 0, z);
                bool isRim = !fog.IsExplored(point) && Array.Exists(Sides, side => fog.IsExplored(point + side));
                if (isRim && _ground.Mesh.FindNearest(point, within: 0.1f) is not null)
                    ends.Add(point);
            }
        }
        return ends;
    }

    /// <summary>Lets the map show the obstacles as they stand now.</summary>
    public void RecalculateNavMesh()
    {
        if (_paintedMesh != _ground!.Mesh.Version)
            (_groundLayer, _paintedMesh) = (null, _ground.Mesh.Version);
    }

    /// <summary>Tells the manipulation what marks a container on the map, unless nothing does.</summary>
    public static void ManipulateIcon(EncounterContainer container, IconManipulation manipulation)
    {
        if (MapIcon.Of(container, PlayerState.CharacterData.CurrentDungeonQuest) is var (place, sprites, colour))
            manipulation(container, sprites, place == container.Position ? null : place, colour, showBackground: true);
    }

    /// <summary>Adds what the hero has seen since the last time to the <see cref="MapIcons"/>, and brings the others up to date.</summary>
    public void UpdateMapIconsVisibility(Action<EncounterContainer>? onBecomeVisible)
    {
        foreach (EncounterContainer container in _containers.Where(container => container.IsActive && WasSeen(container)))
            ManipulateIcon(container, Show);

        void Show(EncounterContainer container, IReadOnlyList<string> sprites, Vector3? overridePosition, Colour colour, bool _)
        {
            bool isNew = !_seenIcons.ContainsKey(container);
            _seenIcons[container] = new(overridePosition ?? container.Position, sprites, colour);
            if (isNew)
                onBecomeVisible?.Invoke(container);
        }
    }

    /// <summary>Shows the map around a place, or else the middle of what was visited. Returns that place and the zoom within its limits.</summary>
    public (Vector3 Position, float Zoom) RenderMap(Vector3? worldPosition, float zoomLevel)
    {
        MapView overview = Map.Overview(MapHeight);
        MapView = overview with { Centre = worldPosition?.Flat() ?? overview.Centre, Zoom = Map.ClampZoomLevel(zoomLevel) };
        OnMapRendered?.Invoke();
        return (MapView.Centre.Raised(), MapView.Zoom);
    }

    public void RemoveMapIcon(EncounterContainer container) => _containers.Remove(container);

    /// <summary>Where a click on the map would send the hero, if anywhere.</summary>
    public Vector3? MapToTeleport(MapView view, Vector2 spot)
    {
        Vector3 point = view.MapToWorld(spot);
        if (_freeTeleport)
        {
            if (!_ground!.Fog.Area.Contains(point.Flat()))
                Logger.LogTrace("uv outside bounds");
            return _ground.Fog.IsExplored(point) ? _ground.Mesh.FindNearest(point, within: 1) : null;
        }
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
