namespace Engine;

/// <summary>The level ground of a scene as walkers of one radius have it: where they can stand, and how they get from here to there.</summary>
public sealed class NavigationMesh
{
    /// <summary>In metres. A point this near to walkable ground is on it.</summary>
    const float Slack = 0.005f;

    readonly Terrain _terrain;
    readonly PathFinder _finder = new();
    readonly float _agentRadius;

    public NavigationMesh(float agentRadius, IReadOnlyCollection<Area> floors, IEnumerable<Footprint> obstacles)
    {
        if (agentRadius <= 0 || floors.Count == 0)
            throw new ArgumentException($"Walkers need a radius and a floor, not {agentRadius} and {floors.Count} floors.");
        _agentRadius = agentRadius;
        Bounds = Area.Around(floors);
        _terrain = new(agentRadius, Bounds, floors);
        foreach (Footprint obstacle in obstacles)
            _terrain.Add(obstacle);
        _terrain.Refresh();
    }

    /// <summary>Around all floors.</summary>
    public Area Bounds { get; }

    /// <summary>Counts the changes. What was found out under another number may no longer hold.</summary>
    public int Version { get; private set; }

    /// <summary>All walkable ground in convex pieces, as x and z of their corners, anticlockwise.</summary>
    public IEnumerable<IReadOnlyList<Vector2>> Polygons => _terrain.Patches.Select(patch => patch.Corners);

    public void Add(Footprint obstacle)
    {
        Version++;
        _terrain.Add(obstacle);
    }

    /// <summary>Takes away one obstacle of this shape and place.</summary>
    public void Remove(Footprint obstacle)
    {
        Version++;
        _terrain.Remove(obstacle);
    }

    /// <summary>Fills a path with the shortest way to a point, or to the nearest point that has a way.</summary>
    public void FindPath(Vector3 from, Vector3 to, WalkPath path)
    {
        path.Clear();
        if (_terrain.Nearest(from.Flat()) is not { } start || _terrain.Nearest(to.Flat(), region: start.Patch.Region) is not { } goal)
            return;
        path.IsPartial = Vector2.Distance(goal.Point, to.Flat()) > Slack;
        path.Add(start.Point);
        if (start.Patch == goal.Patch || IsFree(start.Point, goal.Point))
            path.Add(goal.Point);
        else
            _finder.Find(start, goal, path);
    }

    /// <summary>The walkable point nearest to a point; null if there is none within the distance.</summary>
    /// <param name="reachableFrom">Leaves out the ground to which no way leads from here.</param>
    public Vector3? FindNearest(Vector3 point, float within = float.MaxValue, Vector3? reachableFrom = null) =>
        _terrain.Nearest(point.Flat(), within, reachableFrom is { } start ? RegionAt(start.Flat()) : null)?.Point.Raised();

    /// <param name="hit">How far one gets.</param>
    public bool CanWalkStraight(Vector3 from, Vector3 to, out Vector3 hit)
    {
        float share = _terrain.FreeShare(from.Flat(), to.Flat());
        hit = Vector2.Lerp(from.Flat(), to.Flat(), share).Raised();
        return share >= 1;
    }

    internal bool IsFree(Vector2 from, Vector2 to) => _terrain.FreeShare(from, to) >= 1;

    /// <summary>Where somebody comes to stand who was carried from one point to another: there, or else on ground connected with the first.</summary>
    internal Vector2 Land(Vector2 at, Vector2 takenFrom) =>
        (_terrain.Nearest(at, Slack) ?? _terrain.Nearest(at, region: RegionAt(takenFrom)))?.Point ?? at;

    /// <summary>Where a step ends. What stands in the way turns it aside; from inside an obstacle it leads out.</summary>
    internal Vector2 Slide(Vector2 from, Vector2 step)
    {
        if (_terrain.Nearest(from) is not { } start)
            return from;
        if (Vector2.Distance(from, start.Point) > Slack)
            return from + (start.Point - from).AtMost(step.Length());

        // Each part is too short to reach the middle of the thinnest wall, so the nearest ground is always on this side.
        int parts = (int)(2 * step.Length() / _agentRadius) + 1;
        for (int i = 0; i < parts; i++)
            from = _terrain.Nearest(from + (step / parts), _agentRadius, start.Patch.Region)?.Point ?? from;
        return from;
    }

    int? RegionAt(Vector2 point) => _terrain.Nearest(point)?.Patch.Region;
}
