/*
 * Measures building the ground, finding a path and looking around in one generated level. Enter
 * grows the level, finds its ground and opens the doors, and the benchmarks then share that
 * ground, with AnyRoom choosing their places.
 */
using Vantor.Gameplay.Models;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;

namespace Benchmarks;

/// <summary>Ground, ways and sight in a large level with all its gates open.</summary>
public class NavigationBenchmarks
{
    /// <summary>
    /// The fixed seed repeats the same sequence of rooms in each run.
    /// </summary>
    readonly Random _random = new(1);
    readonly WalkPath _path = new();
    HeadlessGame _game = null!;
    Ground _ground = null!;

    [Params("Crypt_Large", "Forest_Large")]
    public string Spec { get; set; } = "";

    [GlobalSetup]
    public void Enter()
    {
        _game = Game.Headless(TestScenes.Setup);
        SampleLevels.Order(Spec).Grow(100)!.Enter(_game.Scenes.Current);
        _ground = _game.World.Find<Ground>()!;
        foreach (Model door in _game.Scenes.Current.FindAll<Model>().Where(model => model.CanOpen))
            door.Open(door.Token).Drop();
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    [Benchmark]
    public void BuildGround() => _ground.Build();

    /// <summary>
    /// The two rooms are drawn independently and may be the same one.
    /// </summary>
    [Benchmark]
    public void FindWayBetweenRooms() => _ground.Mesh.FindPath(AnyRoom(), AnyRoom(), _path);

    /// <summary>
    /// The same offset, from 0 up to 1, is added on all three axes, so repeated rooms still give
    /// new viewpoints.
    /// </summary>
    [Benchmark]
    public void LookFromElsewhere() => _ground.Sight.Look(AnyRoom() + new Vector3(_random.NextSingle()), _ground.SightRadius);

    Vector3 AnyRoom() => _ground.Floors.ElementAt(_random.Next(_ground.Floors.Count)).Centre.Raised();
}
