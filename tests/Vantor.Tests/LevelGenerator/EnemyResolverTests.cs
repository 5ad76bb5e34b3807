/*
 * Checks how EnemyResolver rates groups, picks them for a target and spreads a quest's difficulty
 * over the fights of a level. The constructor turns the empty rooms of a small graph into fights,
 * and Populate runs a new resolver over that graph for one seed. Budget rules are checked on
 * averages over 50 seeds, since a single level may stray from them. Tests change the shared graph
 * in place, so the order of measuring and changing matters.
 */
using Vantor.GameData;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.LevelGenerator;

public sealed class EnemyResolverTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);
    readonly LevelOrder _order = SampleLevels.Order("Crypt_Small");
    readonly LevelGraph _graph = Sketch.Graph("start a b c d end");

    public EnemyResolverTests()
    {
        // Rooms of another type than Empty, such as a typed start or end, are left as they are.
        foreach (LevelGraphNode room in _graph.AllNodes.Where(node => node.Type == NodeType.Empty))
            room.Type = NodeType.Enemy;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_group_counts_as_its_mean_times_a_factor_for_its_size()
    {
        EnemyRecord weak = EnemyRecord.GetDefinitionForId("bat_03"), strong = EnemyRecord.GetDefinitionForId("skeleton_19");
        float factor = EnemyDifficultyRecord.FromCSV().Single(row => row.EnemyCount == 3).DifficultyMultiplier;
        // With values 10 and 40 and a factor of 1.5, two weak and one strong make 1.5 * (20 + 40)
        // / 3 = 30.
        double exact = factor * ((2.0 * weak.DifficultyValue) + strong.DifficultyValue) / 3;

        // The rating is a whole number, so it may lie up to 1 below the exact value; the 0.01
        // above leaves room for float error.
        Assert.InRange(EnemyResolver.CalculateDifficulty(new EnemyGroup().With(weak.Id, 2).With(strong.Id, 1)), exact - 1, exact + 0.01);
        // An empty group has no mean, and still rates 0 instead of failing on a division.
        Assert.Equal(0, EnemyResolver.CalculateDifficulty(new EnemyGroup()));
    }

    /// <summary>
    /// The second value is the exact maximum over 200 seeds: with mixing allowed, a group of two
    /// kinds must turn up and one of three must not.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Groups_keep_to_the_rules_of_who_fights_together(bool mayMix, int mostKinds)
    {
        EnemyRecord[][] families = [.. _order.Location.AvailableEnemies.Select(EnemyRecord.GetEnemiesForGroup)];
        float target = _order.PowerLevel.QuestDifficulty / 2f;

        List<EnemyGroup> groups =
            [.. Enumerable.Range(0, 200)
                .Select(seed => EnemyResolver.PickEnemiesForDifficulty(target, _order.PowerLevel, families, mayMix, new(seed)))];

        Assert.Equal(mostKinds, groups.Max(group => group.Enemies.Count));
        Assert.All(groups, group =>
        {
            Assert.InRange(group.Count, 1, 10);
            // A group may overshoot its target by a quarter at most: for a target of 40 it rates 1
            // to 50.
            Assert.InRange(EnemyResolver.CalculateDifficulty(group), 1, target * 1.25f);
            // Kinds that fight together come from different families and have different functions
            // in battle, so two tanks never share a group.
            Assert.Distinct(group.Kinds.Select(kind => kind.GroupId));
            Assert.Distinct(group.Kinds.Select(kind => kind.BattleFunction));
            // The limits hold for each kind by itself, while the 1 to 10 above holds for the whole
            // group.
            Assert.All(group.Kinds, kind => Assert.InRange(group.Enemies[kind.Id], kind.CountPerEncounterMin, kind.CountPerEncounterMax));
        });
    }

    [Fact]
    public void A_level_meets_its_budget_and_hard_fights_get_more_of_it()
    {
        _graph.Room("d").Difficulty = NodeDifficulty.HARD;

        List<EnemyResolver.Result> levels = [.. Enumerable.Range(0, 50).Select(seed => Populate(seed))];

        // For a quest difficulty of 100 the levels must average between 100 and 120: never short
        // of the budget on average, and at most a fifth over it.
        Assert.InRange(levels.Average(level => level.TotalDifficulty) / _order.PowerLevel.QuestDifficulty, 1, 1.2);
        // Compares the hard room d with a, whose difficulty is untouched. Dividing averages keeps
        // one odd level from deciding the result.
        Assert.InRange(levels.Average(level => Difficulty(level, "d")) / levels.Average(level => Difficulty(level, "a")), 2.5, 5);

        int Difficulty(EnemyResolver.Result level, string room) =>
            EnemyResolver.CalculateDifficulty(level.Mapping.GetEnemyGroupForNode(_graph.Room(room)));
    }

    [Fact]
    public void Help_makes_the_enemies_stronger()
    {
        // Has to be measured before the two Puts below, because they change the graph that
        // Populate reads.
        double without = Enumerable.Range(0, 50).Average(seed => Populate(seed).TotalDifficulty);
        _graph.Room("a").Put(SubNodeType.SupportItem);
        _graph.Room("b").Put(SubNodeType.Altar);

        // The gain must exceed the smallest health potion of this power level, so a mere rounding
        // difference doesn't pass.
        Assert.True(Enumerable.Range(0, 50).Average(seed => Populate(seed).TotalDifficulty) > without + _order.PowerLevel.HealthPotionMin);
    }

    [Fact]
    public void A_family_that_the_quest_requires_comes_even_from_elsewhere()
    {
        IEnumerable<EnemyGroup> groups = Populate(1, required: "wolf").Mapping.GetFullMapping().Values;

        Assert.Equal(2, groups.Count(group => group.Kinds.All(kind => kind.GroupId == "wolf")));
    }

    [Fact]
    public void An_optional_fight_counts_only_in_the_total()
    {
        // The returned sub node is the key under which the mapping holds the optional group.
        LevelGraphSubNode optional = _graph.Room("a").Put(SubNodeType.OptionalEnemy);

        EnemyResolver.Result level = Populate(1);

        // Without the lower bound of 1 an optional fight left empty would pass the next assertion
        // as 0 = 0.
        Assert.InRange(level.TotalDifficulty - level.MandatoryDifficulty, 1, int.MaxValue);
        Assert.Equal(EnemyResolver.CalculateDifficulty(level.Mapping.GetEnemyGroupForNode(optional)),
            level.TotalDifficulty - level.MandatoryDifficulty);
    }

    /// <summary>Nobody is weak enough for the easy fight, and one weakling in each of the others meets the budget.</summary>
    [Fact]
    public void A_mandatory_fight_that_stays_empty_fails_the_attempt_even_when_the_budget_is_met()
    {
        // Works on a power level and graph of its own, so the budget of 2 can be met by the two
        // hard rooms while the easy one gets nobody.
        PowerLevelRecord power = _order.PowerLevel with { QuestDifficulty = 2 };
        LevelGraph graph = Sketch.Graph("start easy hard harder end");
        graph.Room("easy").Type = graph.Room("hard").Type = graph.Room("harder").Type = NodeType.Enemy;
        graph.Room("hard").Difficulty = graph.Room("harder").Difficulty = NodeDifficulty.HARD;
        var resolver = new EnemyResolver(["ghoul"], randomSeed: 1, [], 0, 0, allFightsMandatory: false, multiEnemyOdds: 0);

        Assert.Throws<UnluckySeedException>(() => resolver.PopulateEnemies(graph, power, new(graph, power, _order.Rewards, 1, quest: null)));
    }

    /// <summary>
    /// The same seed goes to the resolver and to the specs it reads, so one number settles the
    /// level. Without names, required is an empty array and no family is forced.
    /// </summary>
    EnemyResolver.Result Populate(int seed, params string[] required) =>
        new EnemyResolver(_order.Location.AvailableEnemies, seed, required, 2, 2, false, 0.5f)
        .PopulateEnemies(_graph, _order.PowerLevel, new(_graph, _order.PowerLevel, _order.Rewards, seed, quest: null));
}
