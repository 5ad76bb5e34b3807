using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Interface.Dungeon.Dialogs;

namespace Vantor.Gameplay.Sight;

/// <summary>The hero's eyes and memory: it lifts the fog around him, and knows what the map shows and where it can send him.</summary>
public sealed partial class VisibilityController : Component
{
    /// <summary>How much lighter than the colour of the fog the ground is that the hero remembers.</summary>
    const float RememberedLight = 0.42f;

    VisionRadiusController? _radiusController;
    Ground? _ground;

    static MapTweakable Tuning => MapTweakable.Instance;

    /// <summary>The extent of the level and of what the hero has come near.</summary>
    public WorldMap Map { get; private set; } = null!;

    /// <param name="cameraYaw">In degrees. What lies ahead of the camera is up on the map.</param>
    /// <param name="isEnabled">Without fog the whole level is known from the start.</param>
    public void Init(IEnumerable<EncounterContainer> encounters, float cameraYaw, Colour mapFogColor, bool isEnabled)
    {
        _ground = Object.FindAbove<Ground>() ?? throw new InvalidOperationException($"There is no ground below '{Object}'.");
        _ground.Eye = isEnabled ? Object : null;
        Map = new(_ground.Mesh.Bounds, float.DegreesToRadians(cameraYaw), Position, Tuning);
        _containers = [.. encounters];
        _waypoints = [.. _containers.SelectMany(container => container.Encounters).Where(IsWaypoint).Cast<Component>()];
        if (Game.World.Find<Atmosphere>() is { } air)
            (air.Remembered, air.GreyWeights) = (mapFogColor.Mix(Colour.White, RememberedLight), Normalised(Tuning.FogParams));
        if (isEnabled)
            ConcealFigures(_ground);
        else
            DebugDefog();
    }

    public void SetVisionRadiusController(VisionRadiusController controller) => _radiusController = controller;

    public void DebugDefog()
    {
        _ground!.Fog.ExploreAll();
        Map.VisitAll();
    }

    protected override void OnUpdate()
    {
        if (_ground == null)
            return;
        _ground.SightRadius = float.Lerp(Tuning.VisionRadiusLow, Tuning.VisionRadius, _radiusController.OrNull?.GetVisibilityFactor(Position) ?? 1);
        Map.Visit(Position);
    }

    static Vector3 Normalised(Vector3 weights) => weights.Length() > 0.00001f ? Vector3.Normalize(weights) : Vector3.Zero;

    /// <summary>Chests and gates stay where they were seen. Enemies don't, and no speech bubble may shine out of the dark.</summary>
    void ConcealFigures(Ground ground)
    {
        foreach (EnemyController enemy in Game.World.FindAll<EnemyController>(hiddenToo: true))
            enemy.Object.Add<Concealment>(veil => (veil.Ground, veil.Models) = (ground, enemy.Object.FindAll<ModelView>()));
        foreach (EncounterContainer speaker in _containers.Where(container => container.Object.Find<StoryBubble>(hiddenToo: true) != null))
            speaker.Object.Add<Concealment>(veil => veil.Ground = ground);
    }
}
