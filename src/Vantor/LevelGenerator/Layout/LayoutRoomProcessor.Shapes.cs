/*
 * Decides the template, turn and size of a node's room before the room is created. ChooseShape
 * either grows a plain rectangle or takes a room from the spec, preferring the custom room mapped
 * to the node over a template picked by area. The picks draw on the processor's shared random
 * source, so the order of draws affects every later choice. They also read the rooms placed so
 * far, to keep to the templates' maximum counts.
 */
using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.LevelGenerator.Rooms;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;
using static Vantor.LevelGenerator.LevelLayoutSpec;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Which room a node gets.</summary>
partial class LayoutRoomProcessor
{
    readonly Dictionary<LevelGraphNode, CustomRoom> _customRoomMapping;

    /// <summary>How many cells a node needs for all that it holds.</summary>
    public static int CalculateMinAreaForRoom(LevelGraph graph, LevelGraphNode node)
    {
        // Start and end nodes need 9 cells whatever they hold; an enemy node with one pet needs 4
        // + 9 = 13.
        int area = node.Type is NodeType.Start or NodeType.End ? 9 : (node.Type == NodeType.Enemy ? 4 : 0) + node.SubNodes.Sum(AreaOf);
        bool isCrossroads = node.Type != NodeType.Start && graph.CountConnections(node) > 3;
        return isCrossroads ? Math.Max(area, area > 1 ? 10 : 9) : area;

        static int AreaOf(LevelGraphSubNode subNode) => subNode.Type switch
        {
            SubNodeType.Pet => 9,
            SubNodeType.OptionalEnemy or SubNodeType.Fountain => 4,
            _ => 2,
        };
    }

    (RoomChoice? Template, GridRotation Orientation, GridPoint Size) ChooseShape(LevelGraphNode node)
    {
        // Freeform wins even over a custom room mapped to this node. Without templates no number
        // is drawn.
        if (_spec.TemplateRooms.Count == 0 || _random.NextDouble() <= _spec.FreeformRoomSpawnChance)
            return (null, GridRotation.None, GrowFreeformSize(node));

        (RoomChoice? template, GridPoint size) = _customRoomMapping.TryGetValue(node, out CustomRoom? custom)
            ? (new(custom.Name, custom), custom.RoomSizeGrid)
            : ChooseTemplate(node);
        GridRotation orientation = Enum.GetValues<GridRotation>().RandomPick(_random);
        return (template, orientation, orientation.RotateSize(size));
    }

    /// <summary>One of the smallest rooms that are large enough and not used up.</summary>
    (RoomChoice?, GridPoint) ChooseTemplate(LevelGraphNode node)
    {
        int needed = CalculateMinAreaForRoom(_graph, node);
        List<TemplateRoom> fitting = [.. _spec.TemplateRooms.Where(room => room.Area >= needed).OrderBy(room => room.Area)];
        if (fitting.Count == 0)
        {
            Logger.LogError($"Could not find big enough rooms for {node.Name}! Using the biggest available");
            fitting = [.. _spec.TemplateRooms.OrderByDescending(room => room.Area)];
        }

        // A MaxCount of 0 means no limit. The filter keeps the order, so the first room left has
        // the preferred area: the smallest that fits, or the biggest after the fallback above.
        List<TemplateRoom> left = fitting.FindAll(room => room.MaxCount == 0 || CountUses(room) < room.MaxCount);
        if (left.Count == 0)
        {
            Logger.LogError($"No available rooms for {node.Name}! Ditching the max counts...");
            left = fitting;
        }

        TemplateRoom pick = left.FindAll(room => room.Area == left[0].Area).RandomPick(_random);
        return (pick.RoomTemplate is { } name ? new(name) : null, new(pick.Width, pick.Length));
    }

    /// <summary>
    /// The room being chosen is not in _rooms yet, so it doesn't count itself.
    /// </summary>
    int CountUses(TemplateRoom template) => _rooms.Values.Count(room => room.Template?.Name == template.RoomTemplate);

    GridPoint GrowFreeformSize(LevelGraphNode node)
    {
        var size = new GridPoint(_spec.RoomSizeMin, _spec.RoomSizeMin);
        // Two subnodes and three connections give 2 + 2 * 3 = 8 growths; one that falls on a side
        // already at its maximum is lost.
        for (int i = node.SubNodes.Count + (2 * _graph.CountConnections(node)); i > 0; i--)
        {
            size = _random.Next(0, 2) == 0
                ? size with { X = Math.Min(size.X + 1, _spec.RoomSizeMax) }
                : size with { Y = Math.Min(size.Y + 1, _spec.RoomSizeMax) };
        }
        return size;
    }
}
