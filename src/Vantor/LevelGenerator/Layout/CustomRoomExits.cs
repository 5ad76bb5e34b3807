/*
 * Tries each turn of a custom room with each assignment of exits and keeps the one with the
 * smallest summed distance. Resolve lists the options per connection, GetVariations combines them
 * without using an exit twice, and the winner is written into the LayoutRoom. Room positions are
 * only read, so they must be set beforehand.
 */
using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Turns a custom room so that its exits lie nearest to its neighbours, and gives each neighbour one.</summary>
static class CustomRoomExits
{
    public static void Resolve(CustomRoom custom, LevelGraphNode node, LevelGraph graph, IReadOnlyDictionary<LevelGraphNode, LayoutRoom> rooms)
    {
        LayoutRoom room = rooms[node];
        // Without connections each turn yields one empty assignment of sum 0, and the first turn
        // wins. If no turn can serve all neighbours, MinBy throws.
        List<LevelGraphConnection> ways = graph.GetConnectionsWith(node);
        (GridRotation rotation, ConnectionOption[] assignment) = Enum.GetValues<GridRotation>()
            .SelectMany(turn => GetVariations(ways.ConvertAll(way => OptionsFor(way, turn)), []).Select(variation => (turn, variation)))
            .MinBy(choice => choice.variation.Sum(option => option.Distance));

        room.Orientation = rotation;
        room.Size = rotation.RotateSize(custom.RoomSizeGrid);
        // The index follows the order of GetExitPositionsGrid, which DungeonRoom.CustomExits
        // keeps, so it finds the same exit there.
        foreach (ConnectionOption option in assignment)
            room.PresetExitsForConnections[option.Neighbour] = option.ExitIndex;

        // Distance counts from two cells beyond the exit's tile: position (10, 10), tile (3, 0)
        // and direction (0, -1) give (13, 8).
        List<ConnectionOption> OptionsFor(LevelGraphConnection way, GridRotation turn) =>
        [
            .. from entry in custom.GetExitPositionsGrid(turn).Index()
               let exit = entry.Item
               where way.To == node ? exit.Exit.IsTowardsStart : exit.Exit.IsAwayFromStart
               let before = room.Position + exit.Tile.ToVector() + (2 * exit.Direction.ToVector())
               select new ConnectionOption(way.OtherEnd(node), entry.Index, Vector2.Distance(rooms[way.OtherEnd(node)].Position, before)),
        ];
    }

    /// <summary>All ways to give each neighbour an exit of its own.</summary>
    static IEnumerable<ConnectionOption[]> GetVariations(List<List<ConnectionOption>> optionsByNeighbour, ConnectionOption[] taken) =>
        taken.Length == optionsByNeighbour.Count
            ? [taken]
            : optionsByNeighbour[taken.Length]
                .Where(option => taken.All(other => other.ExitIndex != option.ExitIndex))
                .SelectMany(option => GetVariations(optionsByNeighbour, [.. taken, option]));

    readonly record struct ConnectionOption(LevelGraphNode Neighbour, int ExitIndex, float Distance);
}
