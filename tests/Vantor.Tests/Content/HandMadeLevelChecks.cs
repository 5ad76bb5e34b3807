/*
 * Checks the predefined levels, which must already be complete as loaded. Each theory runs once
 * for each name in Files, loads that level and tests its graph, its enemy groups or the quests
 * that use it. ThingsIn flattens the rooms' contents, including things chained to others, so that
 * the rules see guarded things too.
 */
using Vantor.GameData;
using Vantor.LevelGenerator;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.Content;

/// <summary>The generator adds nothing to these graphs. That their rooms can be laid out without crossings is shown by the thousand levels.</summary>
public sealed class HandMadeLevelChecks : ContentCheck
{
    /// <summary>
    /// xUnit reads this without an instance of the class, so it can't count on the running game and
    /// takes the folder from a new GameSetup. The names have the form of
    /// QuestRecord.PredefinedGraphName, which is compared with them below.
    /// </summary>
    public static TheoryData<string> Files =>
    [
        .. Directory.GetFiles(Path.Combine(new GameSetup().ContentFolder, "Levels"))
            .Select(file => $"Levels/{Path.GetFileNameWithoutExtension(file)}"),
    ];

    [Theory]
    [MemberData(nameof(Files))]
    public void Every_room_is_of_a_kind_that_can_be_built_and_has_an_entrance(string file)
    {
        LevelGraph graph = PredefinedLevelData.Load(file).Graph;

        Every(graph.AllNodes, room => room.Type is NodeType.Start or NodeType.End or NodeType.Enemy or NodeType.KeyGate or NodeType.Empty);
        // Both sides must agree: a room other than the start needs an edge that leads into it, and
        // the start must have none.
        Every(graph.AllNodes, room => graph.Edges.Any(edge => edge.To == room) == (room != graph.StartNode));
        // Edges must point away from the start, since the key check walks the graph back towards
        // it.
        Every(graph.Edges, edge => graph.IsPathTowardsStart(from: edge.To, to: edge.From));
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void Every_fight_has_a_group_and_a_guard_guards_one_thing(string file)
    {
        (LevelGraph graph, EnemyMapping enemies) = PredefinedLevelData.Load(file);
        Dictionary<string, EnemyGroup> groups = enemies.GetFullMapping();
        ILevelGraphPart[] fights =
        [
            .. graph.AllNodes.Where(room => room.Type == NodeType.Enemy),
            .. ThingsIn(graph).Where(thing => thing.Type == SubNodeType.OptionalEnemy),
        ];

        // Sorted lists are compared, so a fight without a group and a group without a fight both
        // fail. Two fights of the same name fail as well, because the dictionary holds a key only
        // once.
        Assert.Equal(fights.Select(fight => fight.Name).Order(), groups.Keys.Order());
        Every(groups.Values.SelectMany(group => group.Enemies.Keys), id => Enemies.Any(enemy => enemy.Id == id));
        Every(groups.Values, group => EnemyDifficultyRecord.FromCSV().Any(size => size.EnemyCount == group.Count));
        // A thing may have a child but no grandchild: a guard with one thing behind it passes, a
        // guard of a guard doesn't.
        Every(ThingsIn(graph), thing => thing.ChildNode?.ChildNode is null);
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void Gates_are_of_a_known_kind_and_their_keys_lie_before_them(string file)
    {
        LevelGraph graph = PredefinedLevelData.Load(file).Graph;

        Every(graph.AllNodes, room => room.Type != NodeType.KeyGate || CanBeOpened(room));

        // The treasure room's gate must not ask for a key. Another gate must be of a kind listed
        // in WithKeys, and only if it requires its key must that key be found.
        bool CanBeOpened(LevelGraphNode gate) => gate.ItemName == GateIds.TreasureRoom
            ? !gate.GateRequiresKey
            : GateIds.WithKeys.Any(kind => kind.Gate == gate.ItemName && (!gate.GateRequiresKey || LiesBefore(gate, kind.Key)));

        // The key may hang in a chain behind another thing, but its room must lie on a way from
        // the gate back to the start; otherwise the hero would need to pass the gate to open it.
        bool LiesBefore(LevelGraphNode gate, string key) => graph.AllNodes.Any(room =>
            room.SubNodes.SelectMany(thing => thing.Chain()).Any(thing => thing.ItemData == key) && graph.IsPathTowardsStart(from: gate, to: room));
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void A_level_holds_all_that_its_quests_ask_for(string file)
    {
        (LevelGraph graph, EnemyMapping enemies) = PredefinedLevelData.Load(file);
        // A file that no quest names leaves this empty, and the first rule then fails, so each
        // hand-made level needs a quest.
        QuestRecord[] quests = [.. Quests.Where(quest => quest.PredefinedGraphName == file)];
        EnemyRecord[] kinds = [.. enemies.GetFullMapping().Values.SelectMany(group => group.Kinds)];

        // Things are counted across the whole level: a quest for 3 of an item needs at least 3
        // things with that ItemData.
        Every(quests, quest => ThingsIn(graph).Count(thing => thing.ItemData == quest.RequiredItem) >= quest.RequiredAmount);
        Every(quests, quest => !quest.ShouldSavePet || ThingsIn(graph).Any(thing => thing.PetName == quest.RequiredPet));
        Every(quests, quest => !quest.ShouldKillSpecificEnemies || kinds.Any(kind => quest.IsRequiredEnemy(kind.GroupId)));
        Every(ThingsIn(graph), thing => thing.Type != SubNodeType.Item || DungeonItemRecord.FromCSV().Any(item => item.Id == thing.ItemData));
    }

    static IEnumerable<LevelGraphSubNode> ThingsIn(LevelGraph graph) =>
        graph.AllNodes.SelectMany(room => room.SubNodes).SelectMany(thing => thing.Chain());
}
