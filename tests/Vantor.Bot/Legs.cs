using Vantor.Gameplay.Dungeon;

namespace Vantor.Bot;

/// <summary>Finds ways through a level and steers the hero along them, by clicks or by keys.</summary>
public sealed class Legs(Player player)
{
    // In metres.
    const float ClickReach = 3.5f, Berth = 0.8f, LeastBerth = 0.15f;

    /// <summary>A key is held if the way leans towards it by more than a sixteenth of a turn.</summary>
    const float LeastLean = 0.38f;

    readonly WalkPath _path = new();
    (EncounterContainer? Obstacle, EncounterContainer? Goal, int Side, int WallsMet) _detour;

    NavigationMesh Mesh => player.Find<Ground>()!.Mesh;

    /// <summary>In metres; null if no way leads into its range.</summary>
    public float? WayTo(EncounterContainer goal, Vector3? from = null)
    {
        Mesh.FindPath(from ?? player.Place, goal.Position, _path);
        return _path.Points is [.., Vector3 end] && goal.IsInAggroRange(end) ? _path.Length : null;
    }

    /// <summary>Whether the action button can mean nothing else.</summary>
    public bool IsAt(EncounterContainer goal) => goal.IsInAggroRange(player.Place)
        && !player.Game.World.FindAll<EncounterContainer>().Any(other => other != goal && other.Encounters.Count > 0
            && other.IsInAggroRange(player.Place) && !other.IsInAggroRange(goal.Position));

    /// <summary>Walks for a moment. Returns the way that was left before, or null if there is none.</summary>
    /// <param name="shunned">What would stop him, or take the action button, if he came into its range.</param>
    public float? StepTowards(EncounterContainer goal, IEnumerable<EncounterContainer> shunned, bool byKeys)
    {
        if (WayTo(goal) is not { } way)
            return null;

        EncounterContainer[] obstacles = [.. shunned.Where(other => other != goal)];
        Vector3 place = player.Place;
        if (Array.Exists(obstacles, other => Vector3.Distance(other.Position, goal.Position) < other.AggroRange + goal.AggroRange))
            Mesh.FindPath(place, FarSideOf(goal, obstacles), _path);

        Vector3 corner = _path.Points.FirstOrDefault(point => Vector3.Distance(point, place) > 0.4f, _path.Points[^1]);
        Vector3 aim = place + (corner - place).Flat().AtMost(ClickReach).Raised();
        if (Array.Find(obstacles, other => IsInTheWay(other, place, aim)) is { } obstacle)
            aim = WayRound(obstacle, goal, aim) ?? aim;

        if (byKeys)
            Steer(place, aim);
        else
            Click(aim);
        return way;
    }

    static Vector3 Around(EncounterContainer middle, Vector2 outwards, float angle) =>
        middle.Position + Vector2.Transform(outwards, Matrix3x2.CreateRotation(angle)).Raised();

    static bool IsInTheWay(EncounterContainer obstacle, Vector3 from, Vector3 to)
    {
        Vector2 step = (to - from).Flat(), towards = (obstacle.Position - from).Flat();
        float along = Vector2.Dot(towards, step) / step.LengthSquared();
        return along > 0 && Vector2.Distance(towards, step * MathF.Min(along, 1)) < obstacle.AggroRange + LeastBerth;
    }

    /// <summary>The ground in its range that is furthest from all other ranges.</summary>
    Vector3 FarSideOf(EncounterContainer goal, EncounterContainer[] obstacles) => Enumerable.Range(0, 12)
        .Select(hour => Mesh.FindNearest(Around(goal, new(0.6f * goal.AggroRange, 0), hour * MathF.Tau / 12), reachableFrom: player.Place))
        .OfType<Vector3>().Where(goal.IsInAggroRange).DefaultIfEmpty(goal.Position)
        .MaxBy(point => obstacles.Min(other => Vector3.Distance(other.Position, point) - other.AggroRange));

    /// <summary>A point on a ring around it. He keeps to one side until a wall turns him back; if both do, he goes through.</summary>
    Vector3? WayRound(EncounterContainer obstacle, EncounterContainer goal, Vector3 aim)
    {
        Vector3 place = player.Place;
        Vector2 outwards = (place - obstacle.Position).Flat(), onwards = (aim - place).Flat();
        if (_detour.Obstacle != obstacle || _detour.Goal != goal)
            _detour = (obstacle, goal, (outwards.X * onwards.Y) - (outwards.Y * onwards.X) >= 0 ? 1 : -1, WallsMet: 0);

        float radius = obstacle.AggroRange + Berth;
        float turn = MathF.Max(0.4f, MathF.Acos(MathF.Min(1, radius / outwards.Length())));
        for (; _detour.WallsMet < 2; _detour = _detour with { Side = -_detour.Side, WallsMet = _detour.WallsMet + 1 })
        {
            if (Mesh.FindNearest(Around(obstacle, outwards.Unit() * radius, _detour.Side * turn), reachableFrom: place) is not { } ground)
                continue;

            Mesh.FindPath(place, ground, _path);
            bool isClear = Vector3.Distance(ground, obstacle.Position) > obstacle.AggroRange + LeastBerth;
            if (isClear && _path.Length > Berth && _path.Length < 1.5f * Vector3.Distance(place, ground))
                return ground;
        }

        return null;
    }

    void Click(Vector3 aim)
    {
        if (player.Game.Camera!.ToWindow(aim) is { } pixel && player.Game.Pointer.ElementAt(pixel) == player.Hud!.Background)
        {
            player.Hands.ClickAt(pixel);
            player.Hands.Wait(Hands.Glance / 2);
        }
        else
        {
            Steer(player.Place, aim);   // the HUD covers the spot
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
