/*
 * Matches custom room templates to graph nodes by fit and by chance. DistributeCustomRooms takes
 * the definitions in random order, and ConditionsAreMet sifts the nodes for each. A node that one
 * definition has taken is closed to those after it, so the shuffle decides who wins a contested
 * node.
 */
using CorvaneCore.SystemExtensions;
using Vantor.LevelGenerator.Rooms;
using static Vantor.LevelGenerator.LevelLayoutSpec;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Decides which nodes get a custom room.</summary>
public static class CustomRoomDistribution
{
    /// <summary>Each room is offered first to the nodes that fill it best. Start and exit never get one.</summary>
    public static Dictionary<LevelGraphNode, CustomRoom> DistributeCustomRooms(LevelGraph graph, LevelLayoutSpec spec, Random random)
    {
        Dictionary<LevelGraphNode, CustomRoom> chosen = [];
        List<CustomRoomDefinition> definitions = [.. spec.CustomRooms];
        definitions.Shuffle(random);
        foreach (CustomRoomDefinition definition in definitions)
        {
            if (random.NextDouble() > definition.OddsPerDungeon)
                continue;
            // The lot puts nodes of equal area in random order.
            List<LevelGraphNode> candidates =
            [
                .. from node in graph.AllNodes
                   where node != graph.StartNode && node != graph.EndNode && !chosen.ContainsKey(node)
                   where ConditionsAreMet(definition.RoomTemplate, node, graph)
                   let lot = random.Next()
                   orderby LayoutRoomProcessor.CalculateMinAreaForRoom(graph, node) descending, lot
                   select node,
            ];
            // The limit caps the nodes tried, not those won: with MaxCount 2 and five candidates
            // only the first two roll, and a lost roll passes to no third. Zero or less sets no
            // limit.
            foreach (LevelGraphNode node in candidates.Take(definition.MaxCount > 0 ? definition.MaxCount : candidates.Count))
            {
                if (random.NextDouble() < definition.OddsPerRoom)
                    chosen[node] = definition.RoomTemplate;
            }
        }
        return chosen;
    }

    static bool ConditionsAreMet(CustomRoom room, LevelGraphNode node, LevelGraph graph)
    {
        int needed = LayoutRoomProcessor.CalculateMinAreaForRoom(graph, node);
        List<LevelGraphConnection> ways = graph.GetConnectionsWith(node);
        // An exit that opens both ways counts in both directions, so the total is checked too: two
        // such exits would do for one way in and two out, but three ways need three exits.
        return needed <= room.AvailableArea
            && needed >= room.SelectionConditions.MinUsedShare * room.AvailableArea
            && room.SelectionConditions.Admit(node, graph)
            && room.Exits.Count >= ways.Count
            && room.Exits.Count(exit => exit.IsTowardsStart) >= ways.Count(way => way.To == node)
            && room.Exits.Count(exit => exit.IsAwayFromStart) >= ways.Count(way => way.From == node);
    }
}
