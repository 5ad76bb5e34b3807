/*
 * Follows GeneratedLevelScene from the loading picture to the running level, and back to town when
 * no level can be built. The constructor sends a hero into a dynamic quest and fixes his seed; the
 * tests then spawn the level in a headless game and let time pass. The log is collected, because
 * the attempts show up there alone.
 */
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;

namespace Vantor.Tests.LevelGenerator;

public sealed class GeneratedLevelSceneTests : IDisposable
{
    readonly List<string> _log = [];
    readonly HeadlessGame _game;
    readonly CharacterData _hero;
    readonly QuestRecord _quest;

    public GeneratedLevelSceneTests()
    {
        // The town becomes an empty scene, so the way back has somewhere to lead. The scenes are
        // copied into a new dictionary to leave the shared setup unchanged.
        _game = Game.Headless(TestScenes.Setup with
        {
            Scenes = new Dictionary<string, Action<Scene>>(TestScenes.Setup.Scenes) { [DungeonMain.TownScene] = _ => { } },
            LogSinks = [entry => _log.Add(entry.Text)],
        });
        _hero = new SampleHero { Level = 8, Trophies = 60 }.Create();
        _quest = QuestCollection.FromCSV().OfType<DynamicQuestRecord>().First();
        _hero.AddQuestToLog(_quest, allowDifficulties: false);
        _hero.EnterDungeon(_quest);
        // Set after entering, so that this seed is the one in force. It lies just below the limit
        // to let the attempts count past it.
        _hero.CurrentDungeonRandomSeed = int.MaxValue - 1;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_level_grows_behind_the_loading_picture_and_the_run_begins_in_it()
    {
        GeneratedLevelScene.SpawnGeneratedLevel(_quest);
        // Stops as soon as the dungeon exists, while the picture still covers it; the short run
        // that follows must take the picture away.
        _game.RunUntil(() => _game.World.Find<DungeonMain>() != null);
        Assert.True(_game.State<Display>().IsLoading);
        _game.Run(seconds: 0.1f);

        Assert.False(_game.State<Display>().IsLoading);
        Assert.NotNull(_game.World.Find<Ground>()!.Mesh.FindNearest(Vector3.Zero, within: 0.1f));
        // Shows that the difficulties reached the hero's run: at least 1 is mandatory, and never
        // more than the total.
        Assert.InRange(_hero.CurrentDungeonStats.MandatoryDifficulty, 1, _hero.CurrentDungeonStats.TotalDifficulty);
    }

    /// <summary>
    /// The first file doesn't exist. The second one does, but can't be read as a level graph, and
    /// so counts as damaged.
    /// </summary>
    [Theory]
    [InlineData("Levels/Nowhere", "'content/Levels/Nowhere.json' is missing")]
    [InlineData("Formations", "'content/Formations.json' is damaged")]
    public void A_level_file_that_cannot_be_read_costs_the_level_but_not_the_game(string file, string complaint)
    {
        LevelOrder order = LevelOrder.For(_quest, _hero) with { Quest = _quest with { PredefinedGraphName = file } };

        Assert.Contains(complaint, Assert.Throws<BrokenContentException>(() => order.Grow(1)).Message);
        // The failure stays with this level and isn't noted as damage to the game's assets.
        Assert.Null(_game.Assets.Damage);
    }

    [Fact]
    public void When_no_attempt_can_be_built_the_hero_is_back_in_town_with_nothing_lost()
    {
        _game.Tolerated = ["no model 'mirage'"];
        LevelGeneratorTweakable tuning = LevelGeneratorTweakable.Instance;
        // An exit portal without a model makes the building fail whatever the seed, so the
        // attempts run out.
        LevelGeneratorTweakable.Instance = tuning with { EncounterTemplates = tuning.EncounterTemplates with { ExitPortal = "mirage" } };

        GeneratedLevelScene.SpawnGeneratedLevel(_quest);
        _game.Run(seconds: 1);

        Assert.Equal(5, _log.Count(line => line.Contains("Generating level")));
        // The seed goes up by one per attempt and wraps: MaxValue - 1, MaxValue, MinValue,
        // MinValue + 1 and, as the fifth, MinValue + 2.
        Assert.Contains(_log, line => line.Contains($"seed:{int.MinValue + 2}"));
        Assert.Equal(DungeonMain.TownScene, _game.Scenes.Current.Name);
        // No half-built level may be left in the world.
        Assert.Null(_game.World.Find<LevelGrid>());
        Assert.NotNull(_game.World.Find<BlockedWayNotice>());
        // The run is over, but the trophies are the 60 he came with and the quest is still in his
        // log.
        Assert.Null(_hero.CurrentDungeonQuest);
        Assert.Equal(60, _hero.Trophies);
        Assert.Contains(_hero.ActiveQuests, entry => entry.id == _quest.Name);
    }
}
