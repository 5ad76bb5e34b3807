using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.LevelGenerator.Graph;
using Vantor.LevelGenerator.Layout;
using Vantor.Prototypes.Experiments.Navigation;

namespace Vantor.Prototypes.Experiments.Layout;

/// <summary>Sets the rooms of a small mission graph door to door, builds them, and lets a hero walk through.</summary>
public sealed partial class GraphLayoutTest : Component
{
    const int Seeds = 100, AttemptsPerGraph = 5;

    static readonly TimeSpan TimePerAttempt = TimeSpan.FromSeconds(1);
    static readonly RoomShape[] Shapes = [new(3, 3), new(3, 5), new(5, 5)];

    readonly ILogger _logger = LogManager.GetLogger(nameof(GraphLayoutTest));

    /// <summary>From a seed to the pairs of rooms that get a door. Room 0 is the start.</summary>
    public Func<int, List<(int, int)>> Connections { get; set; } =
        seed => LevelGraphGenerator2.GenerateTestConnections(length: 4, complexity: 4, seed);

    /// <summary>Makes a level the only ground there is, also if a level of the game is loaded.</summary>
    public void AddNavMesh(SceneObject root)
    {
        NavigationSurface.RemoveAllData(Game.World);
        root.Add<NavigationSurface>().Build();
    }

    protected override void OnStart() => Run(async token =>
    {
        AddNavMesh(ProceduralLayout(await FindLayout(token)));
        await Game.Scenes.LoadAdded(GraphLayoutTemplateScene.Name);
    });

    static IReadOnlyList<PlacedRoom>? Attempt(DoorToDoorSearch search, int seed, CancellationToken token)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(token);
        limit.CancelAfter(TimePerAttempt);
        return search.Run(new(seed), limit.Token);
    }

    async Task<IReadOnlyList<PlacedRoom>> FindLayout(CancellationToken token)
    {
        Random random = StaticRandom.Shared;
        int graphSeed = random.Next(Seeds), layoutSeed = random.Next(Seeds);
        while (true)
        {
            List<(int, int)> connections = Connections(graphSeed);
            var search = new DoorToDoorSearch([.. connections.SelectMany(pair => new[] { pair.Item1, pair.Item2 }).Distinct()], connections, Shapes);
            for (int attempt = 0; attempt < AttemptsPerGraph; attempt++)
            {
                if (Attempt(search, layoutSeed, token) is { } layout)
                    return layout;
                layoutSeed = random.Next(int.MinValue, int.MaxValue);
                _logger.LogWarning($"Failed to generate layout - new seed: {layoutSeed}");
                await Frame.Next(token);
            }
            graphSeed = random.Next(Seeds);   // some graphs have no layout at all
        }
    }
}
