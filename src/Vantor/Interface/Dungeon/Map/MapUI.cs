using Vantor.Gameplay.Sight;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Map;

// PENDING(map)
public sealed class MapUI : Component
{
    public static readonly Template<MapUI> Template = new("MapUI", _ => { });

    public void InvalidateMap() { }

    /// <summary>Enter goes to the first waypoint that is awake.</summary>
    public async Task<Vector3?> OpenAsync(VisibilityController visibilityController, Vector3 playerPosition, Button closeButton, CancellationToken ct) =>
        await StandIn.Choose(this, ct, ("Teleport", Key.Enter), ("Close", Key.Escape), ("Close", Key.M)) == 0
            ? Game.World.FindAll<Vantor.Gameplay.Dungeon.TeleportWaypointEncounter>().FirstOrDefault(waypoint => waypoint.IsActivated)?.Position
            : null;
}
