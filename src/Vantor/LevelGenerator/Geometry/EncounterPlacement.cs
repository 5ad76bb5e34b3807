using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Triggers;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using static Vantor.LevelGenerator.LevelGraphNode;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Finds places for all that one node holds in its room. It reckons in cells of the unturned level; ranges are in metres.</summary>
sealed partial class EncounterPlacement(
    DungeonRoom room, LevelGraphNode node, SceneObject objects, LocationSpec location, EncounterBuilder builder, Random random)
{
    const float ExitClearance = 2;

    /// <summary>In metres: the room that an enemy, or any other encounter, needs between furniture.</summary>
    const float EnemyRoom = 0.7f, PropRoom = 1.4f;

    readonly float _tileSize = location.GeometrySpec.TileSize;
    readonly LocationSpec.AggroRangeList _ranges = location.AggroRanges;

    /// <summary>What is placed so far, and how far others should keep from it.</summary>
    readonly List<(Vector3 Position, float Radius)> _placed = [];

    DungeonRoom.Exit Entrance => room.GetExitTowards(room.ParentRoom) ?? throw new InvalidOperationException($"No way leads into '{room.Name}'.");

    /// <summary>Where an optional fight looks. The start room has no entrance, and takes the origin of the grid.</summary>
    Vector2 ExitPoint => room.GetExitTowards(room.ParentRoom)?.Middle ?? Vector2.Zero;

    List<Area> Furnished => field ??= [.. objects.FindAll<NonEncounterArea>().Select(OnGrid)];

    public void AddEncounters()
    {
        switch (node.Type)
        {
            case NodeType.Start or NodeType.Empty:
                break;
            case NodeType.End:
                AddExit();
                break;
            case NodeType.Enemy:
                AddGuards();
                break;
            case NodeType.KeyGate or NodeType.KeyGateOptional:
                Spot doorway = At(Entrance.Middle, Entrance.Direction.ToVector());
                Settle(builder.CreateGateEncounter(node, doorway, _ranges.AggroRangeGate), _ranges.AggroRangeGate);
                break;
            default:
                throw new InvalidOperationException($"Unsupported level node type! {node.Type}");
        }
        AddSubNodes();
    }

    void AddExit()
    {
        float distance = room.RoomDimensions.LongestDimension / 2f;
        Vector2 point = AreaSampling.GetRandomPointInsideBounds(room.RoomDimensions.ToArea(), Furnished, random, distance, distance);
        Settle(builder.CreateExitEncounter(node, At(point, Vector2.UnitY)), ExitClearance);
    }

    void AddGuards()
    {
        if (builder.IsEmptyFight(node))
            return;
        float range = _ranges.AggroRangeMandatoryFight;
        Settle(builder.CreateGuards(node, At(FindGuardPost(range / _tileSize), Entrance.Direction.ToVector()), range), range);
    }

    /// <summary>So far inside that the guards' ring passes through both sides of the entrance: nobody slips by.</summary>
    Vector2 FindGuardPost(float radius)
    {
        GridRect rect = room.RoomDimensions;
        if (room.CustomExits().FirstOrDefault(exit => exit.Tile == Entrance.Tile).Exit is { UseOverridePositionForGuards: true } own)
        {
            GridPoint size = room.Template!.Custom!.RoomSizeGrid;
            return rect.Min.ToVector() + room.RoomOrientation.RotatePositionInRect(own.OverrideEncounterPosition, size);
        }

        Vector2 post = Entrance.Middle - (Entrance.Direction.ToVector() * MathF.Sqrt(MathF.Abs((radius * radius) - 0.25f)));
        Area inner = rect.ToArea().Grow(-radius);
        return room.Exits.Count(exit => exit.Tile == Entrance.Tile) == 1 ? Vector2.Min(Vector2.Max(post, inner.Min), inner.Max) : post;
    }

    void Settle(EncounterContainer encounter, float range)
    {
        MakeWayFor(encounter);
        Reserve(encounter.Position, range, range);
    }

    void Reserve(Vector3 position, float clearance, float range)
    {
        _placed.Add((position, clearance));
        List<Component> decorations = [.. objects.FindAll<RemovableDecoration>(), .. objects.FindAll<BreakableDecoration>()];
        foreach (Component decoration in decorations)
            decoration.Object.IsActive = Vector3.Distance(decoration.Position, position) >= range;
    }

    /// <summary>Guards have a fixed post, and a full room may leave no free place: then the furniture goes.</summary>
    void MakeWayFor(EncounterContainer encounter)
    {
        if (objects.Find<RoomTemplate>() is not { } furnished)
            return;
        foreach (EnemyNode enemy in encounter.Object.FindAll<EnemyNode>())
            furnished.MakeWay(enemy.Position, EnemyRoom);
        furnished.MakeWay(encounter.Position, PropRoom);
    }

    Area OnGrid(Component marker)
    {
        Area area = LevelGeneratorUtils.ReadAreaRectFromPosAndScale(marker.Object);
        return new(area.Min / _tileSize, area.Max / _tileSize);
    }

    Spot At(Vector2 point, Vector2 facing, float height = 0) => new((point * _tileSize).Raised() with { Y = height }, facing.Unit().Raised());
}
