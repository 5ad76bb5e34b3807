namespace Vantor.Gameplay.Dungeon;

/// <summary>Tells what is near on foot from what only looks near, because it lies behind a wall or a locked gate.</summary>
sealed class Ways(Ground ground)
{
    /// <summary>A way is a detour if it is longer than so many straight lines, and some metres for going round a table.</summary>
    const float DetourFactor = 2, DetourMetres = 4;

    /// <summary>In metres, between the points of a way that are looked up in the fog.</summary>
    const float Stride = 1;

    /// <summary>In metres. The side of a thing that one can get to needn't be the one nearest to its middle.</summary>
    const float Slack = 0.5f;

    /// <summary>In metres. The walls that meet a gate's frame are farther from its middle.</summary>
    const float HalfDoorway = 1.8f;

    readonly WalkPath _path = new();

    /// <summary>Whether one gets there, or right beside it if it is solid, without a detour.</summary>
    public bool IsShort(Vector3 from, Vector3 to)
    {
        ground.Mesh.FindPath(from, to, _path);
        return _path.Points is [.., Vector3 end] && !IsDetour(from, to)
            && Vector3.Distance(end, to) < Vector3.Distance(ground.Mesh.FindNearest(to) ?? to, to) + Slack;
    }

    /// <summary>Whether nothing but the door itself stands between the hero and a gate.</summary>
    public bool IsClearToGate(Vector3 hero, Vector3 gate) =>
        ground.Mesh.CanWalkStraight(hero, gate, out Vector3 stop) || Vector3.Distance(stop, gate) < HalfDoorway;

    /// <summary>Where a click sends the hero: to its point, or only up to the wall if that would take a detour into the unknown.</summary>
    public Vector3 GoalOfClick(Vector3 hero, Vector3 point)
    {
        ground.Mesh.FindPath(hero, point, _path);
        if (!IsDetour(hero, point) || _path.Points.Zip(_path.Points.Skip(1), IsExplored).All(isExplored => isExplored))
            return point;
        return ground.Mesh.CanWalkStraight(hero, point, out Vector3 wall) ? point : wall;
    }

    bool IsDetour(Vector3 from, Vector3 to) => _path.Length > (DetourFactor * Vector3.Distance(from, to)) + DetourMetres;

    bool IsExplored(Vector3 from, Vector3 to)
    {
        int steps = 1 + (int)(Vector3.Distance(from, to) / Stride);
        return Enumerable.Range(1, steps).All(step => ground.Fog.IsExplored(Vector3.Lerp(from, to, (float)step / steps)));
    }
}
