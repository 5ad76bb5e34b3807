/*
 * Runs an endless loop in which a click on the button opens the map, and the place chosen there is
 * only logged. Bind has to come before the start, because the loop uses what it stores. The
 * controller is looked up on creation, and its absence is reported only when the loop begins.
 */
using CorvaneCore.Logging;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Sight;
using Vantor.Interface.Dungeon.Map;

namespace Vantor.Prototypes.Experiments.SavedLevels;

/// <summary>Works the fog and the map of a level without a run. A waypoint can be chosen, but nobody is sent there.</summary>
public sealed class VisibilityTest : Component
{
    public const float CameraYawDegrees = 30;

    static readonly ILogger Logger = LogManager.GetLogger("VisibilityTest");
    static readonly Colour MapFogColour = Colour.FromShares(0.5f, 0.5f, 0.5f);

    SceneObject _playerTransform = null!;
    MapUI _mapUI = null!;
    Button _mapButton = null!;
    VisibilityController? _vc;

    /// <param name="mapButton">It closes the map, too.</param>
    public void Bind(SceneObject player, MapUI map, Button mapButton) => (_playerTransform, _mapUI, _mapButton) = (player, map, mapButton);

    protected override void OnCreate() => _vc = Game.World.Find<VisibilityController>();

    protected override void OnStart() => Run(OfferMapAsync);

    async Task OfferMapAsync(CancellationToken token)
    {
        VisibilityController sight = _vc ?? throw new InvalidOperationException("The scene has no VisibilityController.");
        sight.Init(Game.World.FindAll<EncounterContainer>(), CameraYawDegrees, MapFogColour, isEnabled: true);
        while (true)
        {
            await _mapButton.NextClick(token);
            // A token for this one opening: cancelling it below stops whatever still listens to
            // it, while the outer token lives on for the next click.
            using var cycle = CancellationTokenSource.CreateLinkedTokenSource(token);
            Vector3? position = await _mapUI.OpenAsync(sight, _playerTransform.Position, _mapButton, cycle.Token);
            cycle.Cancel();
            Logger.LogTrace($"position: {position}");
        }
    }
}
