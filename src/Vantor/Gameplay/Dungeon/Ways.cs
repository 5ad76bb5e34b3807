namespace Vantor.Gameplay.Dungeon;

/// <summary>Tells what is near on foot from what only looks near, because it lies behind a wall or a locked gate.</summary>
sealed class Ways(Ground ground)
{
    /// <summary>A way is a detour if it is longer than so many straight lines, and some metres for going round a table.</summary>
    const float DetourFactor = 2, DetourMetres = 4;

    /// <summary>In metres. The side of a thing that one can get to needn't be the one nearest to its middle.</summary>
    const float Slack = 0.5f;

    readonly WalkPath _path = new();

    /// <summary>Whether one gets there, or right beside it if it is solid, without a detour.</summary>
    public bool IsShort(Vector3 from, Vector3 to)
    {
        ground.Mesh.FindPath(from, to, _path);
        return _path.Points is [.., Vector3 end] && !IsDetour(from, to)
            && Vector3.Distance(end, to) < Vector3.Distance(ground.Mesh.FindNearest(to) ?? to, to) + Slack;
    }

    bool IsDetour(Vector3 from, Vector3 to) => _path.Length > (DetourFactor * Vector3.Distance(from, to)) + DetourMetres;
}
