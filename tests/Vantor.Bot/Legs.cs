using Vantor.Gameplay.Dungeon;

namespace Vantor.Bot;

/// <summary>Finds ways through a level and steers the hero along them, by clicks or by keys.</summary>
public sealed class Legs(Player player)
{
    // In metres.
    const float ClickReach = 3.5f, Berth = 0.9f;

    /// <summary>A key is held if the way leans towards it by more than a sixteenth of a turn.</summary>
    const float LeastLean = 0.38f;

    readonly WalkPath _path = new();

    NavigationMesh Mesh => player.Find<Ground>()!.Mesh;

    /// <summary>In metres; null if no way leads into its range.</summary>
    public float? WayTo(EncounterContainer goal, Vector3? from = null)
    {
        Mesh.FindPath(from ?? player.Place, goal.Position, _path);
        return _path.Points is [.., Vector3 end] && goal.IsInAggroRange(end) ? _path.Length : null;
    }

    /// <summary>Walks for a moment. Returns the way that was left before, or null if there is none.</summary>
    /// <param name="shunned">What would stop him if he came into its range.</param>
    public float? StepTowards(EncounterContainer goal, IEnumerable<EncounterContainer> shunned, bool byKeys)
    {
        if (WayTo(goal) is not { } way)
            return null;

        Vector3 place = player.Place;
        Vector3 corner = _path.Points.FirstOrDefault(point => Vector3.Distance(point, place) > 0.4f, _path.Points[^1]);
        Vector3 aim = place + (corner - place).Flat().AtMost(ClickReach).Raised();
        if (shunned.FirstOrDefault(other => other != goal && IsInTheWay(other, place, aim)) is { } obstacle)
            aim = WayRound(obstacle, place, aim) ?? aim;

        if (byKeys)
            Steer(place, aim);
        else
            Click(aim);
        return way;
    }

    static bool IsInTheWay(EncounterContainer obstacle, Vector3 from, Vector3 to)
    {
        Vector2 step = (to - from).Flat(), towards = (obstacle.Position - from).Flat();
        float along = Vector2.Dot(towards, step) / step.LengthSquared();
        return along > 0 && Vector2.Distance(towards, step * MathF.Min(along, 1)) < obstacle.AggroRange + (Berth / 2);
    }

    /// <summary>A point on a ring around it, on the side that the way leans to if there is ground.</summary>
    Vector3? WayRound(EncounterContainer obstacle, Vector3 place, Vector3 aim)
    {
        Vector2 outwards = (place - obstacle.Position).Flat(), onwards = (aim - place).Flat();
        float radius = obstacle.AggroRange + Berth;
        float turn = MathF.Max(0.5f, MathF.Acos(MathF.Min(1, radius / outwards.Length())));
        float side = (outwards.X * onwards.Y) - (outwards.Y * onwards.X) >= 0 ? 1 : -1;
        foreach (float angle in (float[])[side * turn, -side * turn])
        {
            Vector3 point = obstacle.Position + (Vector2.Transform(outwards.Unit(), Matrix3x2.CreateRotation(angle)) * radius).Raised();
            if (Mesh.FindNearest(point, reachableFrom: place) is { } ground && Vector3.Distance(ground, point) < Berth / 2)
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
