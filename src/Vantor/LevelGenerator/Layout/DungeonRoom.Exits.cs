namespace Vantor.LevelGenerator.Layout;

/// <summary>The ways out of a room.</summary>
partial class DungeonRoom
{
    const int WallTries = 100;

    readonly List<Exit> _exits = [];

    public IReadOnlyList<Exit> Exits => _exits;

    public Exit[] ConnectedExits => [.. _exits.Where(exit => exit.LinkedExit is not null)];

    /// <summary>An exit without a link, from the room's cell that is nearest to a place on the level's grid.</summary>
    public Exit AddExit(Vector2 layoutPosition, GridPoint direction = default)
    {
        Vector2 inside = Vector2.Max(RoomDimensions.Min.ToVector(), Vector2.Min(layoutPosition, RoomDimensions.Max.ToVector() - Vector2.One));
        _exits.Add(new(this, LayoutToRoomPosition(inside), direction));
        return _exits[^1];
    }

    /// <summary>Opens the edge between a cell of this room and the next cell, which belongs to the other one.</summary>
    public void Link(GridPoint tile, GridPoint direction, DungeonRoom other)
    {
        Exit own = AddExit(tile.ToVector(), direction), facing = other.AddExit((tile + direction).ToVector(), -direction);
        (own.LinkedExit, facing.LinkedExit) = (facing, own);
    }

    /// <summary>Replaces all exits with one in the middle of each side, without links.</summary>
    public void CreateDefaultExits()
    {
        _exits.Clear();
        foreach (GridPoint direction in (GridPoint[])[GridPoint.Left, GridPoint.Right, GridPoint.Down, GridPoint.Up])
            _exits.Add(new(this, direction.ToVector() * RoomDimensions.Size.ToVector() / 2, direction));
    }

    /// <summary>One of those without a link; there must be one.</summary>
    public Exit GetFreeExit(Random random)
    {
        List<Exit> free = _exits.FindAll(exit => exit.LinkedExit is null);
        return free.Count > 0 ? free[random.Next(0, free.Count)] : throw new InvalidOperationException($"'{Name}' has no free exit.");
    }

    /// <summary>For no room: the first exit without a link.</summary>
    public Exit? GetExitTowards(DungeonRoom? room) => _exits.Find(exit => exit.LeadsTo == room);

    /// <summary>On the level's grid.</summary>
    public Vector2 GetExitPosition(Exit exit) => GetLayoutPosition(exit.Position);

    /// <summary>In the plane of x and y.</summary>
    public static Vector3 GetExitDirection(Exit exit) => new(exit.Direction.ToVector(), 0);

    public bool HasExit(GridPoint tile, GridPoint direction) => _exits.Exists(exit =>
        Vector2.Distance(GetExitPosition(exit), tile.ToVector()) < 0.1f && exit.Direction.ToVector().Unit() == direction.ToVector());

    public Exit? GetNearestExit(Vector2 position) => _exits.MinBy(exit => Vector2.Distance(GetExitPosition(exit), position));

    /// <summary>A point a margin from a wall, with the way into the room. It keeps out of doorways as long as there is any other place.</summary>
    public (Vector2 Point, GridPoint Direction) GetRandomPointAlongWall(float margin, Random random)
    {
        Log.Info($"Finding position along the wall in {Name}");
        for (int attempt = 0; ; attempt++)
        {
            var place = RoomDimensions.GetRandomPointAndDirectionAlongRectangleEdge(margin, random);
            if (attempt == WallTries || !BlocksAnExit(place.Point))
                return place;
        }
    }

    bool BlocksAnExit(Vector2 point)
    {
        bool blocks = _exits.Exists(exit =>
        {
            Log.Info($"Compare {point} with {exit.Middle}");
            return Vector2.Abs(exit.Middle - point) is { X: < 0.5f, Y: < 0.5f };
        });
        Log.Info($"Blocks exit? {blocks}");
        return blocks;
    }

    /// <summary>One side of a door.</summary>
    public sealed class Exit(DungeonRoom myRoom, Vector2 position, GridPoint direction)
    {
        public DungeonRoom MyRoom => myRoom;

        /// <summary>From the room's middle to the lower left corner of the cell before the door.</summary>
        public Vector2 Position { get; set; } = position;

        /// <summary>Out of the room.</summary>
        public GridPoint Direction => direction;

        /// <summary>The other side of the same door, if it leads anywhere.</summary>
        public Exit? LinkedExit { get; set; }

        public DungeonRoom? LeadsTo => LinkedExit?.MyRoom;

        /// <summary>The room's cell before the door, on the level's grid.</summary>
        public GridPoint Tile => GridPoint.Containing(myRoom.GetExitPosition(this));

        /// <summary>Of the open edge, on the level's grid.</summary>
        public Vector2 Middle => Tile.EdgeMiddle(direction);
    }
}
