using CorvaneCore.Random;
using Vantor.Bot;
using Vantor.Bot.Runs;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Vantor.Playthroughs.Tests;

/// <summary>A sample hero who is put straight into a quest's level, and the bot that plays him. Its story is the test's output.</summary>
sealed class Expedition : IDisposable
{
    readonly Player _player;

    public Expedition(string quest, SampleHero sample, Temper temper, int seed)
        : this(quest, sample, temper, seed, () => GeneratedLevelScene.SpawnGeneratedLevel(QuestCollection.GetQuest<QuestRecord>(quest)))
    {
    }

    /// <param name="build">Builds or loads the level.</param>
    public Expedition(string quest, SampleHero sample, Temper temper, int seed, Action build)
    {
        Game = Engine.Game.Headless(TestScenes.Setup);
        Game.Step = 1f / 30;
        StaticRandom.Seed(seed);
        Hero = sample.Create();
        Hero.ActiveQuests.RemoveAll(entry => entry.id == quest);
        HandMadeLevel.EnterQuest(quest);
        build();
        _player = new(Game, temper, new Diary(), new Random(seed));
    }

    public HeadlessGame Game { get; }
    public CharacterData Hero { get; }

    public RunReport Play() => new Explorer(_player).Play();

    public void Dispose()
    {
        TestContext.Current.TestOutputHelper!.WriteLine(string.Join('\n', _player.Diary.Lines));
        Game.Dispose();
    }
}
