using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;

namespace Benchmarks;

/// <summary>A level from its seed to the ground that can be walked on, as the mean of many seeds. The aim is 300 ms for a medium one.</summary>
public class LevelBenchmarks
{
    const int Seeds = 16;

    HeadlessGame _game = null!;
    LevelOrder _order = null!;

    [Params("Crypt_Small", "Crypt_Medium", "Crypt_Large", "Forest_Small", "Forest_Medium", "Forest_Large")]
    public string Spec { get; set; } = "";

    [GlobalSetup]
    public void Order()
    {
        _game = Game.Headless(TestScenes.Setup);
        _order = SampleLevels.Order(Spec);
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    [Benchmark(OperationsPerInvoke = Seeds)]
    public void Grow()
    {
        for (int seed = 0; seed < Seeds; seed++)
        {
            SceneObject place = _game.Scenes.Current.Child("Place");
            _order.Grow(100 * seed)!.Enter(place);
            place.DestroyNow();
            _game.RunFrame();
        }
    }
}
