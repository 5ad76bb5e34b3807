/*
 * Finds a corridor by growing paths cell by cell from the doors of one room until one reaches a
 * door cell of the other. `FindPath` opens a node for each usable start door, then takes the node
 * with the lowest cost plus estimate and expands it, until a goal is taken or no node is open. An
 * instance serves one search and keeps its state in `_open`, `_known` and `_limit`. Costs are not
 * stored but summed along the `Previous` links, so relinking a node also updates the paths that
 * run through it.
 */
namespace Vantor.LevelGenerator.Layout;

/// <summary>An A* search for the cheapest corridor between two sets of doors. Turns cost extra, so a state is a cell and the one before it.</summary>
public sealed class CorridorSearch
{
    readonly IReadOnlyList<DoorOption> _goals;
    readonly Func<GridPoint, bool> _isBlocked;
    readonly LevelLayoutSpec _spec;
    readonly Area _goalBox;
    readonly Vector2 _goalMiddle;
    readonly List<PathNode> _open = [];
    /// <summary>
    /// Nodes stay here after they leave `_open`. As the key holds the cell before, a relinked node
    /// keeps its direction, and the turn costs of the steps after it remain right.
    /// </summary>
    readonly Dictionary<(GridPoint Tile, GridPoint From), PathNode> _known = [];

    /// <summary>A corridor that would be longer than this is given up.</summary>
    int _limit;

    CorridorSearch(IReadOnlyList<DoorOption> goals, Func<GridPoint, bool> isBlocked, LevelLayoutSpec spec)
    {
        _goals = goals;
        _isBlocked = isBlocked;
        _spec = spec;
        GridRect box = GridRect.Around([.. goals.Select(goal => goal.Tile)]);
        _goalBox = box.ToArea();
        _goalMiddle = box.Center;
    }

    /// <summary>The cells from a door's cell inside one room to a door's cell inside the other; null when there is no way.</summary>
    public static List<GridPoint>? FindPath(
        IEnumerable<DoorOption> from, IReadOnlyList<DoorOption> to, Func<GridPoint, bool> isBlocked, LevelLayoutSpec spec)
    {
        var search = new CorridorSearch(to, isBlocked, spec);
        foreach (DoorOption door in from)
            search.StartAt(door);
        while (search.TakeBest() is { } node)
        {
            List<GridPoint> path = node.Path();
            // Tested when a node is taken, not when it is opened, so a cheaper way found in the
            // meantime can still win.
            if (to.Any(goal => goal.Tile == node.Tile))
                return path;
            search.Expand(node, path);
        }
        return null;
    }

    void StartAt(DoorOption door)
    {
        GridPoint first = door.Tile + door.Direction;
        // Twice the steps to the farthest goal door, and the largest such value among the start
        // doors: 6 steps allow 12. `Expand` compares it with the path's cells so far plus the
        // steps from the next cell to the goals' middle.
        _limit = Math.Max(_limit, 2 * first.StepsTo(_goals.MaxBy(goal => goal.Tile.DistanceTo(first)).Tile));
        // The door's own cell becomes the root of the path but is never put into `_open`. Its
        // weight thus counts, and each path to expand has at least two cells, which `path[^2]` in
        // `Expand` needs. A door whose first cell is blocked drops out, unless that cell is a goal
        // door.
        if (EntersGoal(first, door.Direction) || !_isBlocked(first))
            Open(first, _spec.CorridorTileBaseWeight, _spec.CorridorStepBaseWeight, new(door.Tile, door.Weight, estimate: 0));
    }

    /// <summary>A scan and no heap: a cheaper way to one node changes the cost of all that follow it.</summary>
    PathNode? TakeBest()
    {
        PathNode? best = null;
        float lowest = float.MaxValue;
        foreach (PathNode node in _open)
        {
            float cost = node.Cost + node.Estimate;
            // The tolerance is relative, as summed floats rarely match exactly: 100 and 100.00005
            // count as equal. The node nearer to the goals' middle then wins.
            bool isTie = MathF.Abs(cost - lowest) < 1e-6f * MathF.Max(cost, lowest);
            if (best is null || (isTie ? DistanceToGoal(node) < DistanceToGoal(best) : cost < lowest))
                (best, lowest) = (node, cost);
        }
        if (best is not null)
            _open.Remove(best);
        return best;
    }

    void Expand(PathNode node, List<GridPoint> path)
    {
        var middle = new GridPoint((int)_goalMiddle.X, (int)_goalMiddle.Y);
        foreach (GridPoint move in GridPoint.Directions)
        {
            GridPoint next = node.Tile + move;
            bool isGoal = EntersGoal(next, move);
            // States differ by the cell before, so without this test a path could cross itself. It
            // also keeps the relinking below from closing a ring, in which `Cost` and `Path` would
            // recurse without end.
            if (path.Contains(next) || (!isGoal && _isBlocked(next)))
                continue;

            float step = node.Tile - path[^2] == move ? _spec.CorridorStepBaseWeight : _spec.CorridorStepTurnWeight;
            float weight = isGoal ? _goals.First(goal => goal.Tile == next).Weight : _spec.CorridorTileBaseWeight;
            if (_known.TryGetValue((next, node.Tile), out PathNode? known))
            {
                // Relinks the node in place and does not open it again. The step weight changes
                // along with the link, because the new way may arrive straight where the old one
                // turned.
                if (node.Cost + step + weight < known.Cost)
                    (known.Previous, known.StepWeight) = (node, step);
            }
            else if (middle.StepsTo(next) + path.Count <= _limit)
            {
                Open(next, weight, step, node);
            }
        }
    }

    void Open(GridPoint tile, float weight, float step, PathNode previous)
    {
        var node = new PathNode(tile, weight, CalculatePredictedDistance(tile)) { StepWeight = step, Previous = previous };
        _open.Add(node);
        _known.TryAdd((tile, previous.Tile), node);
    }

    /// <summary>
    /// Door directions point out of the room, so a goal is entered against its direction. This lets
    /// a corridor into a blocked door cell, but only through the door's side.
    /// </summary>
    bool EntersGoal(GridPoint tile, GridPoint move) => _goals.Any(goal => goal.Tile == tile && goal.Direction == -move);

    float DistanceToGoal(PathNode node) => Vector2.Distance(node.Tile.ToVector(), _goalMiddle);

    float CalculatePredictedDistance(GridPoint tile)
    {
        // Counts steps to the nearest cell of the box around the goal doors and leaves turns out.
        // With both base weights at 1, three steps add 6; the corner weight is the same for all
        // cells and does not alter their order.
        int steps = tile.StepsTo(GridPoint.Containing(Vector2.Clamp(tile.ToVector(), _goalBox.Min, _goalBox.Max)));
        return _spec.CorridorTileRoomCornerWeight + (steps * (_spec.CorridorTileBaseWeight + _spec.CorridorStepBaseWeight));
    }

    sealed class PathNode(GridPoint tile, float tileWeight, float estimate)
    {
        public GridPoint Tile => tile;

        public float Estimate => estimate;

        public float StepWeight { get; set; }

        public PathNode? Previous { get; set; }

        /// <summary>
        /// Worked out anew on each read; a stored sum would go stale once an earlier node is
        /// relinked.
        /// </summary>
        public float Cost => StepWeight + tileWeight + (Previous?.Cost ?? 0);

        public List<GridPoint> Path()
        {
            // The root starts a new list on each call, so callers may keep or change the result.
            List<GridPoint> path = Previous?.Path() ?? [];
            path.Add(tile);
            return path;
        }
    }
}
