using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator.Layout;

/// <summary>A room, or one straight piece of corridor, on the grid of a level.</summary>
public sealed class DungeonRoom(string name, GridRect dimensions)
{
    const int WallTries = 100;

    readonly List<Exit> _exits = [];

    public string Name => name;

    public GridRect RoomDimensions => dimensions;

    /// <summary>The room or corridor through which the hero comes in; null for the start.</summary>
    public DungeonRoom? ParentRoom { get; set; }

    /// <summary>What happens here; null in a corridor.</summary>
    public LevelGraphNode? Node { get; init; }

    public bool IsCorridor => Node is null;

    /// <summary>What the room is made from; null for a corridor.</summary>
    public RoomChoice? Template { get; init; }

    public GridRotation RoomOrientation { get; init; }

    /// <summary>For a custom room: which of its exits leads to each neighbour.</summary>
    public IReadOnlyDictionary<LevelGraphNode, int> PresetExitIndices { get; init; } = new Dictionary<LevelGraphNode, int>();

    public IReadOnlyList<Exit> Exits => _exits;

    /// <summary>Opens the edge between a cell of this room and the next cell, which belongs to the other one.</summary>
    public void Link(GridPoint tile, GridPoint direction, DungeonRoom other)
    {
        _exits.Add(new(tile, direction, other));
        other._exits.Add(new(tile + direction, -direction, this));
    }

    public Exit? GetExitTowards(DungeonRoom? room) => _exits.Find(exit => exit.LeadsTo == room);

    public bool HasExit(GridPoint tile, GridPoint direction) => _exits.Exists(exit => exit.Tile == tile && exit.Direction == direction);

    public Exit? GetNearestExit(Vector2 position) => _exits.MinBy(exit => Vector2.Distance(exit.Tile.ToVector(), position));

    /// <summary>A point a margin from a wall, with the way into the room. It keeps out of doorways as long as there is any other place.</summary>
    public (Vector2 Point, GridPoint Direction) GetRandomPointAlongWall(float margin, Random random)
    {
        for (int attempt = 0; ; attempt++)
        {
            var place = dimensions.GetRandomPointAndDirectionAlongRectangleEdge(margin, random);
            if (attempt == WallTries || !_exits.Exists(exit => Vector2.Abs(exit.Middle - place.Point) is { X: < 0.5f, Y: < 0.5f }))
                return place;
        }
    }

    /// <summary>The places where a custom room can open, on the level's grid; empty for any other room.</summary>
    public IReadOnlyList<(GridPoint Tile, GridPoint Direction, CustomRoomExit Exit)> CustomExits() =>
        Template?.Custom is { } custom
            ? [.. custom.GetExitPositionsGrid(RoomOrientation).Select(exit => exit with { Tile = exit.Tile + dimensions.Min })]
            : [];

    public override string ToString() => $"DungeonRoom:[{name}][{dimensions}]";

    /// <summary>An open edge: the room's cell before it, the way out, and what lies beyond.</summary>
    public sealed record Exit(GridPoint Tile, GridPoint Direction, DungeonRoom LeadsTo)
    {
        public Vector2 Middle => Tile.EdgeMiddle(Direction);
    }
}
