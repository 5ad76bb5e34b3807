/*
 * Checks the room graph behind a level: route searches, which contents a room accepts, and the
 * text form of a level together with its enemies. Graphs come either from Sketch, which turns rows
 * of names into connected rooms, or from raw JSON built around TwoRooms. No test leaves state for
 * another, since each builds its own graph or room.
 */
using System.Text.Json;
using Vantor.LevelGenerator;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.LevelGenerator;

public class LevelGraphTests
{
    /// <summary>
    /// Has no outer braces, so that a test can put it at the top level or inside "graph" and add
    /// its own edges. Room s states no type and is still found as the start node.
    /// </summary>
    const string TwoRooms = """ "nodes": [{ "name": "s", "subNodes": null }, { "name": "e", "type": "End" }] """;

    /// <summary>
    /// In the first two rows both ways take two steps, so the row given first decides. In the third
    /// row three steps stand against two, and the order no longer matters.
    /// </summary>
    [Theory]
    [InlineData("start a end", "start b end", "start a end")]
    [InlineData("start b end", "start a end", "start b end")]
    [InlineData("start a c end", "start b end", "start b end")]
    public void The_shortest_way_wins_and_then_the_earlier_one(string first, string second, string expected)
    {
        LevelGraph graph = Sketch.Graph(first, second);

        Assert.Equal(expected, string.Join(' ', graph.GetShortestPathBetween(graph.StartNode, graph.EndNode)!));
    }

    [Fact]
    public void The_way_to_the_start_avoids_forbidden_rooms_or_is_none()
    {
        LevelGraph graph = Sketch.Graph("start a end", "start b c end");

        // With a barred, just the longer way is left. The path begins at the room asked about, so
        // it reads backwards from end to start.
        Assert.Equal("end c b start", string.Join(' ', graph.GetPathToStartFrom(graph.EndNode, [graph.Room("a")])!));
        // Barring b as well cuts both ways, and the answer is then null, not an empty path.
        Assert.Null(graph.GetPathToStartFrom(graph.EndNode, [graph.Room("a"), graph.Room("b")]));
    }

    [Fact]
    public void Only_rooms_that_can_be_avoided_are_on_an_alternative_path()
    {
        // The second row adds a detour from a over c to b beside the direct step from a to b. So c
        // can be skipped, while a and b lie on both routes.
        LevelGraph graph = Sketch.Graph("start a b end", "a c b");

        Assert.Equal("c", Assert.Single(graph.AllNodes, graph.NodeIsOnAlternativePath).Name);
        Assert.Null(graph.GetShortestPathBetween(graph.StartNode, graph.EndNode, [graph.Room("b")]));
    }

    /// <summary>
    /// Treasure and pet shut each other out, whichever is there first, and a second fountain is
    /// refused. An enemy room holding three items still takes an altar, but with four it does not.
    /// The start refuses treasure, which the end accepts.
    /// </summary>
    [Theory]
    [InlineData(NodeType.Empty, SubNodeType.Pet, false, SubNodeType.Treasure)]
    [InlineData(NodeType.Empty, SubNodeType.Treasure, false, SubNodeType.Pet)]
    [InlineData(NodeType.Empty, SubNodeType.Fountain, false, SubNodeType.Fountain)]
    [InlineData(NodeType.Enemy, SubNodeType.Altar, true, SubNodeType.Item, SubNodeType.Item, SubNodeType.Item)]
    [InlineData(NodeType.Enemy, SubNodeType.Altar, false, SubNodeType.Item, SubNodeType.Item, SubNodeType.Item, SubNodeType.Item)]
    [InlineData(NodeType.Start, SubNodeType.Treasure, false)]
    [InlineData(NodeType.End, SubNodeType.Treasure, true)]
    [InlineData(NodeType.End, SubNodeType.Fountain, false)]
    public void A_room_takes_only_what_suits_it(NodeType type, SubNodeType wanted, bool fits, params SubNodeType[] held)
    {
        var room = new LevelGraphNode { Type = type, SubNodes = [.. held.Select(kind => new LevelGraphSubNode { Type = kind })] };

        Assert.Equal(fits, room.CanAddSubNode(wanted));
    }

    [Fact]
    public void A_level_file_survives_writing_and_reading()
    {
        LevelGraph graph = Sketch.Graph("start a end", "a b");
        graph.Room("a").Difficulty = NodeDifficulty.HARD;
        var enemies = new EnemyMapping();
        // The enemies are filed under the very node that Put returns, and the same place is looked
        // up again after reading.
        enemies.SetEnemies(graph.Room("b").Put(SubNodeType.OptionalEnemy, guarding: SubNodeType.Treasure),
            new EnemyGroup().With("bat", 2).With("ant", 1));
        string text = new PredefinedLevelData(graph, enemies).Serialize();

        PredefinedLevelData read = PredefinedLevelData.Deserialize(text);

        // Equal texts show only that writing twice agrees. A value missing from both would go
        // unnoticed, so the lines below check the values themselves.
        Assert.Equal(text, read.Serialize());
        Assert.Equal(NodeDifficulty.HARD, read.Graph.Room("a").Difficulty);
        LevelGraphSubNode fight = read.Graph.Room("b").SubNodes[0];
        Assert.Equal(SubNodeType.Treasure, fight.ChildNode!.Type);
        // The bats still come before the ants, so the order in which kinds were added survives
        // too.
        Assert.Equal("EnemyGroup[Single]: bat x 2,ant x 1", read.Enemies.GetEnemyGroupForNode(fight).ToString());
    }

    /// <summary>
    /// A whole graph is neither a room nor something in one, so asking for its id throws instead of
    /// giving a key.
    /// </summary>
    [Fact]
    public void Only_rooms_and_their_contents_can_be_fights() =>
        Assert.Throws<NotImplementedException>(() => EnemyMapping.GetIdForNode(Sketch.Graph("start end")));

    [Fact]
    public void A_bare_graph_is_a_level_without_enemies_and_null_means_no_contents()
    {
        // Nodes and edges stand at the top level here, without a "graph" around them, and in this
        // form "enemies" may be missing.
        PredefinedLevelData level = PredefinedLevelData.Deserialize($$"""{ {{TwoRooms}}, "edges": [{ "fromID": "s", "toID": "e" }] }""");

        Assert.Empty(level.Graph.StartNode.SubNodes);
        Assert.Empty(level.Enemies.GetFullMapping());
    }

    /// <summary>
    /// The rows break one thing each: an exit that no edge reaches, no edges at all, an edge to an
    /// unknown room, the same pair joined again in reverse, a "graph" wrapper without its enemies,
    /// and two rooms that both lack a type. The fourth shows that a connection has no direction.
    /// </summary>
    [Theory]
    [InlineData($$"""{ {{TwoRooms}}, "edges": [] }""", "exit 'e'")]
    [InlineData($$"""{ {{TwoRooms}} }""", "edges")]
    [InlineData($$"""{ {{TwoRooms}}, "edges": [{ "fromID": "s", "toID": "x" }] }""", "'x'")]
    [InlineData($$"""{ {{TwoRooms}}, "edges": [{ "fromID": "s", "toID": "e" }, { "fromID": "e", "toID": "s" }] }""", "already connected")]
    [InlineData($$"""{ "graph": { {{TwoRooms}}, "edges": [{ "fromID": "s", "toID": "e" }] } }""", "enemies")]
    [InlineData("""{ "nodes": [{ "name": "s" }, { "name": "e" }], "edges": [] }""", "type Start")]
    public void A_broken_file_is_rejected_with_its_reason(string text, string reason)
    {
        Exception error = Assert.ThrowsAny<Exception>(() => PredefinedLevelData.Deserialize(text));

        // ThrowsAny lets every kind of exception through, so this narrows it to the two that a bad
        // file may cause.
        Assert.True(error is JsonException or ArgumentException);
        Assert.Contains(reason, error.Message);
    }
}
