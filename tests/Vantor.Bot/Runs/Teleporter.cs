/*
 * Compares the walk to a goal with the walk from each active waypoint, and teleports by a click on
 * the map if that saves enough. The Explorer asks once for a new goal.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Map;

namespace Vantor.Bot.Runs;

/// <summary>Takes the map where a waypoint spares a long walk.</summary>
sealed class Teleporter(Player player)
{
    /// <summary>In metres.</summary>
    const float LeastSaving = 35;

    IEnumerable<Vector3> Waypoints =>
    [
        .. player.Game.World.FindAll<TeleportWaypointEncounter>().Where(stone => stone.IsActivated).Select(stone => stone.Position),
        .. player.Game.World.FindAll<DungeonExitEncounter>().Where(exit => exit.WaypointActivated).Select(exit => exit.Position),
    ];

    public bool TryShortenWayTo(EncounterContainer goal)
    {
        // A walk of 100 leaves 65 as the limit. Without a way the limit is -35, which no distance
        // undercuts, so nothing is tried.
        float longest = (player.Legs.WayTo(goal) ?? 0) - LeastSaving;
        // The straight line sorts out far waypoints before a way is sought. A waypoint without a
        // way drops out too, as null compares false.
        Vector3[] shortcuts =
        [
            .. Waypoints.Where(point => Vector3.Distance(point, goal.Position) < longest)
                .Select(point => (Point: point, Way: player.Legs.WayTo(goal, from: point)))
                .Where(start => start.Way < longest).OrderBy(start => start.Way).Select(start => start.Point),
        ];
        if (shortcuts is not [Vector3 waypoint, ..] || !player.Hands.TryPress(Key.M) || player.Find<MapUI>() is not { } map)
            return false;

        player.Hands.Wait(0.6f);
        Vector2 pixel = map.Chart.MiddleInWindow + (map.Chart.View.WorldToMap(waypoint) * Canvas.PixelsPerUnitOf(player.Game.WindowSize));
        bool isShown = player.Game.Pointer.ElementAt(pixel) == map.Chart;
        player.Tell(isShown ? "He opens the map and teleports." : "The waypoint lies beyond the map's edge; he walks.");
        if (isShown)
            player.Hands.ClickAt(pixel);
        player.Hands.Press(isShown ? Key.Enter : Key.Escape);
        player.Hands.WaitUntilGone(map);
        // True even if he only closed the map again.
        return true;
    }
}
