using System.Diagnostics.CodeAnalysis;
using Vantor.LevelGenerator.Rooms;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.LevelGenerator.Layout;

/// <summary>A room, or one straight piece of corridor, on the grid of a level.</summary>
public sealed partial class DungeonRoom(string name, GridRect dimensions)
{
    readonly List<DungeonRoom> _childRooms = [];
    readonly List<LevelGraphNode> _nodes = [];

    /// <summary>A room without one takes that of its first node.</summary>
    public string Name { get; private set; } = name;

    public GridRect RoomDimensions { get; private set; } = dimensions;

    /// <summary>The room or corridor through which the hero comes in; null for the start.</summary>
    public DungeonRoom? ParentRoom { get; set; }

    /// <summary>Those given to <see cref="AddChildRoom"/>. The layout gives none.</summary>
    public IReadOnlyList<DungeonRoom> ChildRooms => _childRooms;

    /// <summary>What happens here. The layout gives each room one, and a corridor none.</summary>
    public IReadOnlyList<LevelGraphNode> Nodes => _nodes;

    /// <summary>The first of <see cref="Nodes"/>.</summary>
    [DisallowNull]
    public LevelGraphNode? Node { get => _nodes.FirstOrDefault(); init => AddNode(value); }

    public bool IsCorridor { get; init; }

    /// <summary>What the room is made from; without one it is built of floors and walls, as corridors are.</summary>
    public RoomChoice? Template { get; init; }

    public GridRotation RoomOrientation { get; init; }

    /// <summary>For a custom room: which of its exits leads to each neighbour.</summary>
    public IReadOnlyDictionary<LevelGraphNode, int> PresetExitIndices { get; init; } = new Dictionary<LevelGraphNode, int>();

    /// <summary>The room that an object covers in the plane of x and y, with all four sides cut to whole numbers.</summary>
    public static DungeonRoom CreateFromSceneObject(SceneObject shape, DungeonRoom? parent)
    {
        Vector3 min = shape.Position - (shape.Scale / 2), max = shape.Position + (shape.Scale / 2);
        return new(shape.Name, new((int)min.X, (int)min.Y, (int)max.X, (int)max.Y)) { ParentRoom = parent };
    }

    public void AddChildRoom(DungeonRoom room) => _childRooms.Add(room);

    /// <summary>A room has space for any number of finds, but only for one fight.</summary>
    public bool CanAddNode(NodeType type) =>
        type is NodeType.Treasure or NodeType.SupportItem or NodeType.Item || (IsFight(type) && !_nodes.Exists(node => IsFight(node.Type)));

    public void AddNode(LevelGraphNode node)
    {
        _nodes.Add(node);
        if (string.IsNullOrEmpty(Name))
            Name = node.Name;
    }

    /// <summary>From the room's middle to the level's grid.</summary>
    public Vector2 GetLayoutPosition(Vector2 position) => RoomDimensions.Center + position;

    public Vector2 LayoutToRoomPosition(Vector2 position) => position - RoomDimensions.Center;

    /// <summary>The exits stay where they are on the level's grid.</summary>
    public void UpdateDimensions(GridRect newDimensions)
    {
        foreach (Exit exit in _exits)
            exit.Position = GetExitPosition(exit) - newDimensions.Center;
        RoomDimensions = newDimensions;
    }

    /// <summary>The places where a custom room can open, on the level's grid; empty for any other room.</summary>
    public IReadOnlyList<(GridPoint Tile, GridPoint Direction, CustomRoomExit Exit)> CustomExits() =>
        Template?.Custom is { } custom
            ? [.. custom.GetExitPositionsGrid(RoomOrientation).Select(exit => exit with { Tile = exit.Tile + RoomDimensions.Min })]
            : [];

    public override string ToString() => $"DungeonRoom:[{Name}][{RoomDimensions}]";

    static bool IsFight(NodeType type) => type is NodeType.Enemy or NodeType.OptionalEnemy or NodeType.GuardedTreasure;
}
