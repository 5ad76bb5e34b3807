using CorvaneCore.Logging;
using Vantor.Prototypes.Experiments.Navigation;

namespace CorvaneCore.TestScene;

/// <summary>Lays nine tiles while the game runs, has every surface build its ground, and walks across it.</summary>
public sealed partial class NavController : Component
{
    const float TileWidth = 3;

    static readonly ILogger Logger = LogManager.GetLogger<NavController>();
    static readonly float[] TileMiddles = [-1.5f, 1.5f, 4.5f];
    static readonly Vector3 Destination = new(2, 0, 2);

    Template _tileProto = null!;   // from the template

    protected override void OnStart()
    {
        foreach (float x in TileMiddles)
        {
            foreach (float z in TileMiddles)
                Object.Scene.Create(_tileProto, at: new(x, 0, z));
        }

        List<NavigationSurface> surfaces = [.. Game.World.FindAll<NavigationSurface>()];
        Logger.LogDebug($"Found {surfaces.Count} surfaces");
        surfaces.ForEach(surface => surface.Build());
        Run(WalkAsync);
    }

    /// <summary>An agent takes a destination only on a ground, so without one the order waits.</summary>
    async Task WalkAsync(CancellationToken token)
    {
        Walker walker = Object.Add<Walker>();
        if (!walker.Agent.IsOnGround)
            await Frame.Until(() => walker.Agent.IsOnGround, token);
        walker.Agent.Speed = WalkingSpeed;
        walker.Agent.SetDestination(Destination);
    }
}
