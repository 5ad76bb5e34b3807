namespace Vantor.LevelGenerator.Layout;

/// <summary>The rooms of a level on the grid, while corridors are dug between them.</summary>
sealed class DungeonRoomList
{
    readonly LevelLayoutSpec _spec;
    readonly Dictionary<LevelGraphNode, DungeonRoom> _roomOf = [];
    readonly HashSet<GridPoint> _taken = [];

    public DungeonRoomList(IReadOnlyDictionary<LevelGraphNode, LayoutRoom> placed, LevelLayoutSpec spec)
    {
        _spec = spec;
        foreach ((LevelGraphNode node, LayoutRoom room) in placed)
        {
            _taken.UnionWith(room.Rect.Cells());
            _roomOf[node] = new(node.Name, room.Rect)
            {
                Node = node,
                Template = room.Template ?? throw new InvalidOperationException($"The room of '{node}' has no template."),
                RoomOrientation = room.Orientation,
                PresetExitIndices = room.PresetExitsForConnections,
            };
        }
    }

    /// <summary>A corridor comes after the one it hangs from; a room may come before.</summary>
    public List<DungeonRoom> Rooms { get; } = [];

    public void Add(LevelGraphNode node) => Rooms.Add(_roomOf[node]);

    public bool Has(LevelGraphNode node) => Rooms.Contains(_roomOf[node]);

    /// <summary>Digs from the first room, or from a corridor that already leaves it, to the second.</summary>
    public bool TryConnect(LevelGraphConnection way)
    {
        DungeonRoom from = _roomOf[way.From], to = _roomOf[way.To];
        List<DungeonRoom> starts = WithItsCorridors(from);
        HashSet<GridPoint> reserved = [.. _roomOf.Values.Where(room => room != from && room != to).SelectMany(DoorFronts)];
        List<GridPoint>? path = CorridorSearch.FindPath(
            starts.SelectMany(start => DoorOption.GetPotentialExits(start, _spec, way.To)),
            [.. DoorOption.GetPotentialExits(to, _spec, way.From)],
            tile => _taken.Contains(tile) || reserved.Contains(tile),
            _spec);
        if (path is not null)
            Dig(path, starts.First(start => start.RoomDimensions.Contains(path[0])), to, $"Corridor:{way.From}->{way.To}");
        return path is not null;
    }

    /// <summary>Cuts a path into straight corridors; the cell of a bend belongs to the piece before it.</summary>
    void Dig(List<GridPoint> path, DungeonRoom parent, DungeonRoom goal, string name)
    {
        for (int first = 1, piece = 0; first < path.Count - 1; piece++)
        {
            GridPoint head = path[first];
            List<GridPoint> run = [.. path[first..^1].TakeWhile(tile => tile.X == head.X || tile.Y == head.Y)];
            var corridor = new DungeonRoom($"{name}.{piece}", GridRect.Around(run)) { IsCorridor = true };
            Enter(corridor, first);
            Rooms.Add(corridor);
            _taken.UnionWith(run);
            parent = corridor;
            first += run.Count;
        }
        Enter(goal, path.Count - 1);

        void Enter(DungeonRoom room, int step)
        {
            room.ParentRoom = parent;
            parent.Link(path[step - 1], path[step] - path[step - 1], room);
        }
    }

    List<DungeonRoom> WithItsCorridors(DungeonRoom room)
    {
        List<DungeonRoom> all = [];
        for (List<DungeonRoom> level = [room]; level.Count > 0; level = Rooms.FindAll(next => next.IsCorridor && level.Contains(next.ParentRoom!)))
            all.AddRange(level);
        return all;
    }

    /// <summary>The cells before the exits that a custom room has promised to its neighbours.</summary>
    static IEnumerable<GridPoint> DoorFronts(DungeonRoom room) =>
        room.PresetExitIndices.Values.Select(index => room.CustomExits()[index]).Select(exit => exit.Tile + exit.Direction);
}
