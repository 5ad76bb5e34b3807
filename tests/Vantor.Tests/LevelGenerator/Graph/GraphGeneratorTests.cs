/*
 * Checks the graphs that the level generator builds from a spec, a seed and a list of items: how
 * rooms are numbered and joined, what they hold and which gates lock them. Some tests fix the seed
 * and compare exact names, while one grows 150 graphs and checks rules that must hold whatever the
 * seed. xUnit makes a new instance for each test, so a headless game starts before the test body
 * and is disposed after it. The last test grows no graph and only compares specs.
 */
using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Graph;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.LevelGenerator.Graph;

public sealed class GraphGeneratorTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);

    static LevelGraphSpec Large => LevelGeneratorTweakable.Instance.GetSpec("Crypt_Large")!.GraphSpec;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Test_connections_number_the_rooms_in_the_order_of_their_making() =>
        Assert.Equal([(0, 2), (1, 2)], LevelGraphGenerator2.GenerateTestConnections(length: 1, complexity: 0, randomSeed: 1));

    [Fact]
    public void One_fight_stands_between_start_and_exit()
    {
        LevelGraph graph = new LevelGraphGenerator2().GenerateGraph(new() { FightCountMin = 1, FightCountMax = 1 }, 1, []);

        Assert.Equal("End:1 Enemy:2 Start:0", string.Join(' ', graph.GetPathToStartFrom(graph.EndNode)!));
        // The start has a teleporter, the exit with its single connection has none, and the fight
        // has one because it joins two rooms. Contents are numbered apart from rooms, so room 2
        // holds Sub(1).
        Assert.Equal(["Sub(0):Teleporter", "", "Sub(1):Teleporter"], graph.AllNodes.Select(node => string.Concat(node.SubNodes)));
    }

    [Fact]
    public void Every_graph_keeps_the_rules_of_the_game()
    {
        for (int seed = 0; seed < 150; seed++)
        {
            LevelGraph graph = new LevelGraphGenerator2().GenerateGraph(Large with { KeyGatesMax = 3 }, seed, ["Spoon", "Spoon"], ("Dragon", 4));
            // A room lists only the heads of its chains, so each chain is unrolled to reach
            // contents that hang below another one.
            List<LevelGraphSubNode> contents = [.. graph.AllNodes.SelectMany(node => node.SubNodes).SelectMany(head => head.Chain())];

            Assert.Distinct(contents.Select(content => content.Name).Concat(graph.AllNodes.Select(node => node.Name)));
            Assert.Equal(2, contents.Count(content => content.ItemData == "Spoon"));
            Assert.Equal(4, Assert.Single(contents, content => content.Type == SubNodeType.Pet).PetLevel);
            Assert.InRange(contents.Count(content => content.Type == SubNodeType.Treasure), Large.TreasureCountMin, Large.TreasureCountMax);
            Assert.All(contents.Where(content => content.ChildNode?.ItemData == "Spoon"), guard => Assert.True(guard.Mandatory));
            Assert.All(graph.AllNodes, node =>
                Assert.Equal(node == graph.StartNode || graph.CountConnections(node) > 1, node.Holds(SubNodeType.Teleporter)));
            foreach (LevelGraphNode room in graph.AllNodes)
            {
                // Collects the gates whose keys lie in this room. The path search gets them as its
                // third argument and must still reach the room from the start, as a key behind its
                // own gate could not be fetched.
                List<LevelGraphNode> itsGates = [.. graph.AllNodes.Where(gate => Holds(room, KeyOf(gate)))];
                Assert.NotNull(graph.GetShortestPathBetween(graph.StartNode, room, itsGates));
            }
        }

        static string? KeyOf(LevelGraphNode gate) => GateIds.WithKeys.FirstOrDefault(kind => kind.Gate == gate.ItemName).Key;

        // The null check matters: KeyOf gives null for a room that is no keyed gate, and null
        // would otherwise match any content without ItemData.
        static bool Holds(LevelGraphNode room, string? item) =>
            item != null && room.SubNodes.SelectMany(head => head.Chain()).Any(part => part.ItemData == item);
    }

    [Fact]
    public void A_dead_end_full_of_treasure_is_locked()
    {
        LevelGraphSpec spec = new()
        {
            FightCountMin = 1,
            FightCountMax = 1,
            GraphRewriteCountAdditional = 1,
            TreasureCountMin = 11,
            TreasureCountMax = 11,
            LockedTreasureRoomMax = 2,
        };

        LevelGraphNode gate = Assert.Single(new LevelGraphGenerator2().GenerateGraph(spec, 1, []).AllNodes, node => node.Type == NodeType.KeyGate);

        // Start, exit and fight take the numbers 0 to 2, so the extra room is number 3. Its name
        // still says Empty although its type is now KeyGate. Only one room is locked, though the
        // spec allows two.
        Assert.Equal(("Empty:3", GateIds.TreasureRoom, false), (gate.Name, gate.ItemName, gate.GateRequiresKey));
    }

    [Fact]
    public void The_next_graph_of_a_generator_gives_no_name_again_but_has_all_keys()
    {
        var generator = new LevelGraphGenerator2();
        LevelGraph Grow() => generator.GenerateGraph(new() { FightCountMin = 1, FightCountMax = 1, KeyGatesMin = 3, KeyGatesMax = 3 }, 1, []);

        // Both calls use the same spec and seed, so differing names can only come from the count
        // that the generator carries on from one graph to the next.
        LevelGraph first = Grow(), second = Grow();

        Assert.Equal($"Start:{first.AllNodes.Count}", second.StartNode.Name);
        Assert.Distinct(first.AllNodes.Concat(second.AllNodes).SelectMany(node => node.SubNodes).Select(subNode => subNode.Name));
        Assert.Equal(3, second.AllNodes.Where(node => node.Type == NodeType.KeyGate).DistinctBy(gate => gate.ItemName).Count());
    }

    [Fact]
    public void There_is_no_fourth_key() =>
        Assert.ThrowsAny<Exception>(() => new LevelGraphGenerator2().GenerateGraph(Large with { KeyGatesMin = 4, KeyGatesMax = 4 }, 1, []));

    [Fact]
    public void A_quest_changes_only_the_counts_that_it_names()
    {
        // The zero must arrive as a real override and not be taken for "not set". Comparing whole
        // specs also proves that the other values stay as they were.
        var quest = SampleLevels.Order("Crypt_Large").Quest with { GeneratorOverrides = new() { OverrideGateCountMax = 0, OverrideAltarsMin = 3 } };

        Assert.Equal(Large with { KeyGatesMax = 0, AltarCountMin = 3 }, LevelGeneratorUtils.ApplyQuestOverridesToGraphSpec(Large, quest));
    }
}
