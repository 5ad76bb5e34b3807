using Vantor.Gameplay.Encounters;

namespace Vantor.Bot;

/// <summary>Finds ways through a level and steers the hero along them, by clicks or by keys.</summary>
public sealed class Legs(Player player)
{
    // In metres.
    const float ClickReach = 3.5f, Berth = 0.4f, Standstill = 0.02f;

    /// <summary>A way that ends further from its goal ends at a wall or a gate, however wide the goal's range is.</summary>
    const float Close = 3;

    /// <summary>A key is held if the way leans towards it by more than a sixteenth of a turn.</summary>
    const float LeastLean = 0.38f;

    const int MostVainSteps = 20;

    readonly WalkPath _path = new();
    (EncounterContainer Goal, NavigationMesh Map)? _detour;
    Vector3 _lastPlace;
    int _vainSteps;

    /// <summary>In metres; null if no way leads there.</summary>
    public float? WayTo(EncounterContainer goal, Vector3? from = null) => WayTo(goal, from ?? player.Place, player.Find<Ground>()!.Mesh);

    /// <summary>Whether the action button can mean nothing else.</summary>
    public bool IsAt(EncounterContainer goal) => goal.IsInAggroRange(player.Place) && !player.Game.World.FindAll<EncounterContainer>().Any(other =>
        other != goal && other.IsInAggroRange(player.Place) && !other.IsInAggroRange(goal.Position)
        && other.Encounters is [var first, ..] && first.DoesRequireManualActivation() && !other.Holds<DungeonExitEncounter>());

    /// <summary>Walks for a moment. Returns the way that was left before, or null if there is none.</summary>
    /// <param name="shunned">What would stop him, or take the action button, if he came into its range.</param>
    public float? StepTowards(EncounterContainer goal, IEnumerable<EncounterContainer> shunned, bool byKeys)
    {
        if (WayTo(goal) is not { } way)
            return null;

        Vector3 place = player.Place;
        EncounterContainer[] obstacles = [.. shunned.Where(other => !other.IsInAggroRange(goal.Position))];

        // His own map has no ground where he already stands in a range, and from there it can lead him into a wall.
        bool isAstray = _vainSteps == MostVainSteps && Array.Exists(obstacles, other => other.IsInAggroRange(place));
        if (isAstray)
            (_detour, obstacles) = (null, [.. obstacles.Where(other => !other.IsInAggroRange(place))]);
        if (isAstray || _detour?.Goal == goal || Array.Exists(obstacles, IsOnThePath))
            way = FindDetour(goal, obstacles) ?? WayTo(goal)!.Value;

        // He cuts the corner that he has nearly reached, unless that walks him straight into its wall.
        (_vainSteps, _lastPlace) = (Vector3.Distance(place, _lastPlace) < Standstill ? _vainSteps + 1 : 0, place);
        float reached = _vainSteps > MostVainSteps ? Standstill : Berth;
        Vector3 corner = _path.Points.FirstOrDefault(point => Vector3.Distance(point, place) > reached, _path.Points[^1]);
        Vector3 aim = place + (corner - place).Flat().AtMost(ClickReach).Raised();
        bool isNearlyThere = !player.IsInTown && way < goal.AggroRange + ClickReach;
        if (isNearlyThere && player.Game.Camera!.ToWindow(aim) is { } ahead && player.Haste.PerhapsWalk(ahead))
            return way;
        if (byKeys)
            Steer(place, aim);
        else
            Click(aim);
        return way;
    }

    /// <summary>Forgets the ground as he knew it, since a gate may have opened.</summary>
    public void StartAnew() => _detour = null;

    bool IsOnThePath(EncounterContainer obstacle) => _path.Points.Zip(_path.Points.Skip(1)).Any(leg =>
    {
        Vector2 step = (leg.Second - leg.First).Flat(), towards = (obstacle.Position - leg.First).Flat();
        float along = Math.Clamp(Vector2.Dot(towards, step) / step.LengthSquared(), 0, 1);
        return Vector2.Distance(towards, step * along) < obstacle.AggroRange + Berth;
    });

    /// <summary>A way over a map of his own, on which the ranges of the obstacles are walls.</summary>
    float? FindDetour(EncounterContainer goal, EncounterContainer[] obstacles)
    {
        if (_detour?.Goal != goal)
        {
            Ground ground = player.Find<Ground>()!;
            IEnumerable<Footprint> walls = player.Game.World.FindAll<Body>().Where(body => body.IsSolid).Select(body => body.Footprint);
            IEnumerable<Footprint> ranges = obstacles.Select(other => Footprint.Disc(other.Position, other.AggroRange));
            _detour = (goal, new(ground.AgentRadius, ground.Floors, walls.Concat(ranges)));
        }

        return WayTo(goal, player.Place, _detour.Value.Map);
    }

    float? WayTo(EncounterContainer goal, Vector3 from, NavigationMesh map)
    {
        map.FindPath(from, goal.Position, _path);
        return _path.Points is [.., Vector3 end] && Vector3.Distance(end, goal.Position) < MathF.Min(goal.AggroRange, Close)
            ? _path.Length
            : null;
    }

    void Click(Vector3 aim)
    {
        if (player.Game.Camera!.ToWindow(aim) is { } pixel && player.Game.Pointer.ElementAt(pixel) == player.Hud!.Background && player.Hud.Background.FindBehind?.Invoke(pixel) is null)
        {
            player.Hands.ClickAt(pixel);
            player.Hands.Wait(Hands.Glance / 2);
        }
        else
        {
            Steer(player.Place, aim);   // the HUD covers the spot, or something to which a click would lead
        }
    }

    void Steer(Vector3 place, Vector3 aim)
    {
        Camera camera = player.Game.Camera!;
        Vector2 onScreen = (camera.ToWindow(aim) - camera.ToWindow(place) ?? default).Unit();
        (Key Key, float Lean)[] leanings = [(Key.D, onScreen.X), (Key.A, -onScreen.X), (Key.S, onScreen.Y), (Key.W, -onScreen.Y)];
        player.Hands.Hold([.. leanings.Where(key => key.Lean > LeastLean).Select(key => key.Key)]);
        player.Hands.Wait(Hands.Glance / 2);
    }
}
