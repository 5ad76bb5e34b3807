/*
 * Checks what EncounterSpecFactory makes of the parts of a level graph. A test shapes the one
 * shared room, or swaps the order, and then fills the graph by Fill for a single seed or by Many
 * for 500 of them. Both read _order and _graph at the moment of the call, so changes must come
 * first. What Put adds to the room stays there until the test ends.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Contents;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.LevelGenerator.Contents;

public sealed class EncounterSpecTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);
    readonly LevelGraph _graph = Sketch.Graph("start room end");
    LevelOrder _order = SampleLevels.Order("Crypt_Small");

    LevelGraphNode Room => _graph.Room("room");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_beginner_meets_no_harm_no_mana_and_no_buffs()
    {
        // Only the rewards become those of a plain sample hero; the power level and the quest of
        // the sample order stay.
        _order = _order with { Rewards = RewardRules.For(new SampleHero().Create()) };

        List<ResourceEncounterSpec> finds = [.. new[] { SubNodeType.Treasure, SubNodeType.Fountain, SubNodeType.SupportItem }.SelectMany(Many)];

        Assert.DoesNotContain(finds, find => find.Health < 0 || find.Mana != 0 || find.DamageBuff > 0 || find.AttackSpeedBuff > 0);
        Assert.All(Many<AltarEncounterSpec>(Room.Put(SubNodeType.Altar)), altar =>
            Assert.Equal(("Health", "Damage"), (altar.LeftBlessingName, altar.RightBlessingName)));
    }

    [Fact]
    public void A_veteran_meets_everything()
    {
        Assert.Equal(["BigPile", "Chest", "ChestTrap", "RareChest", "SmallPile"], Kinds(SubNodeType.Treasure));
        Assert.Equal(["AttackSpeedBuff", "DamageBuff", "HealthBottle", "ManaBottle"], Kinds(SubNodeType.SupportItem));
        // Compares signs instead of amounts: health 12 without mana counts as (1, 0), and so does
        // health 30. Four different pairs have to turn up.
        Assert.Equal(4, Many(SubNodeType.Fountain).DistinctBy(water => (Math.Sign(water.Health), Math.Sign(water.Mana))).Count());
        Assert.All(Many<AltarEncounterSpec>(Room.Put(SubNodeType.Altar)), altar => Assert.NotEqual(altar.LeftBlessingName, altar.RightBlessingName));

        IEnumerable<string?> Kinds(SubNodeType type) => Many(type).Select(find => find.TemplateName).Distinct().Order();
    }

    [Fact]
    public void A_guarded_chest_never_hurts()
    {
        // Shows first that an unguarded chest can hurt; otherwise the last assertion would prove
        // nothing about guarding.
        Assert.Contains(Many(SubNodeType.Treasure), chest => chest.Health < 0);
        // Put returns the fight, and the chest it guards hangs below it as its child.
        LevelGraphSubNode guarded = Room.Put(SubNodeType.OptionalEnemy, guarding: SubNodeType.Treasure).ChildNode!;
        Assert.DoesNotContain(Many<ResourceEncounterSpec>(guarded), chest => chest.Health < 0);
    }

    /// <summary>
    /// The last number is exact: over 500 seeds a Star gate tells one story if it needs a key and
    /// four if not.
    /// </summary>
    [Theory]
    [InlineData(GateIds.Star, true, 1)]
    [InlineData(GateIds.Star, false, 4)]
    [InlineData(GateIds.Moon, false, 4)]
    [InlineData(GateIds.Sun, false, 4)]
    [InlineData(GateIds.TreasureRoom, false, 3)]
    public void Every_gate_has_its_story(string id, bool needsKey, int kinds)
    {
        (Room.Type, Room.ItemName, Room.GateRequiresKey) = (NodeType.KeyGate, id, needsKey);

        List<string> stories = [.. Many<GateEncounterSpec>(Room).Select(gate => gate.Story).Distinct()];

        Assert.Equal(kinds, stories.Count);
        Assert.All(stories, story => Assert.Contains(StoryRecord.FromCSV(), row => row.Name == story));
    }

    [Fact]
    public void The_exit_tells_what_is_missing_before_it_opens()
    {
        // The quest borrows item and amount from a real row, so the test can name the story that
        // is expected for them.
        StoryRecord story = StoryRecord.FromCSV().First(row => row.RequiredAmount == 3);
        QuestRecord quest = _order.Quest with { RequiredItem = story.RequiredItem, RequiredAmount = 3, KillAllEnemies = "x", RequiredPet = "Tiger" };
        _order = _order with { Quest = quest };

        // The order counts too: the item's story, the enemies, the pet, and the exit itself at the
        // end.
        Assert.Equal(
            [
                new StoryEncounterSpec(story.Name), new StoryEncounterSpec("KillMoreEnemies"), new StoryEncounterSpec("SavePet"),
                new DungeonExitEncounterSpec("", 3, story.RequiredItem, RequireKillAllEnemies: true, RequireKillMonsterType: false),
            ],
            Fill(0).GetEncountersForNode(_graph.EndNode));
    }

    [Fact]
    public void An_unknown_pet_becomes_a_young_tiger()
    {
        _game.Tolerated = ["Unknown pet type Sloth", "Unknown pet level 0"];
        // Added by hand, because the pet needs a name. Its level isn't set, so both fallbacks
        // show: Sloth turns into a tiger, level 0 into 1.
        Room.SubNodes.Add(new() { Type = SubNodeType.Pet, PetName = "Sloth" });

        Assert.Equal(new(PetType.Tiger, 1), Fill(0).Get<PetEncounterSpec>(Room.SubNodes[0]));
    }

    [Fact]
    public void Scaled_bounds_round_halves_to_even_and_are_both_included()
    {
        // One generator serves the 99 draws; a new one with the same seed for each draw would
        // repeat a single number.
        var random = new Random(1);

        // 3 * 1.5 = 4.5 goes down to 4 and 5 * 1.5 = 7.5 goes up to 8, both to the even neighbour.
        // Rounding halves upwards would lose the 4.
        Assert.Equal([4, 5, 6, 7, 8],
            Enumerable.Range(0, 99).Select(_ => EncounterSpecFactory.GetRandomValueWithMultiplier(3, 5, 1.5f, random)).Distinct().Order());
    }

    EncounterSpecFactory Fill(int seed) => new(_graph, _order.PowerLevel, _order.Rewards, seed, _order.Quest);

    /// <summary>
    /// Each seed gets a factory of its own over the same graph. The seeds are fixed, 0 to 499, so a
    /// failure comes again on the next run.
    /// </summary>
    List<T> Many<T>(ILevelGraphPart part) where T : IEncounterSpec => [.. Enumerable.Range(0, 500).Select(seed => Fill(seed).Get<T>(part))];

    List<ResourceEncounterSpec> Many(SubNodeType type) => Many<ResourceEncounterSpec>(Room.Put(type));
}
