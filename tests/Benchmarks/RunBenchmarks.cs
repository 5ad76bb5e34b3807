using Vantor.GameData;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Benchmarks;

/// <summary>All game logic of one frame in a large generated dungeon, with its enemies, a pet and the HUD, while the hero runs up and down.</summary>
public class RunBenchmarks
{
    const string Quest = "Quest_Fisherman_020";
    const int FramesPerLap = 20;

    HeadlessGame _game = null!;
    int _frame;

    [GlobalSetup]
    public void Enter()
    {
        _game = Game.Headless(TestScenes.Setup);
        CharacterData hero = SampleHero.Veteran.Create();
        HandMadeLevel.EnterQuest(Quest);
        hero.CurrentDungeonRandomSeed = 7;
        GeneratedLevelScene.SpawnGeneratedLevel(QuestCollection.GetQuest<QuestRecord>(Quest));
        _game.Run(seconds: 10);
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    [Benchmark]
    public void FrameOfAFullDungeon()
    {
        if (_frame++ % FramesPerLap == 0)
        {
            (Key held, Key next) = _game.Keyboard.IsHeld(Key.A) ? (Key.A, Key.D) : (Key.D, Key.A);
            _game.Keyboard.Release(held);
            _game.Keyboard.Press(next, isSure: true);
        }
        _game.RunFrame();
    }
}
