/*
 * Gives its subclasses a headless game and a training hall whose parts they steer and inspect.
 * Game time passes only when a test runs frames, so nothing moves between two statements by
 * itself. xUnit creates and disposes an instance per test case, which keeps cases from sharing a
 * scene.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Prototypes;
using Vantor.Prototypes.Avatars;

namespace Vantor.Tests.Gameplay.Avatars;

/// <summary>A running game with the hero in the training hall.</summary>
public abstract class HallTest : IDisposable
{
    /// <summary>
    /// The initializer of Game runs before this body, so a current scene exists for the hall. The
    /// second that follows lets the scene settle before a test starts.
    /// </summary>
    protected HallTest()
    {
        Hall = new(Game.Scenes.Current);
        Game.Run(seconds: 1);
    }

    protected HeadlessGame Game { get; } = Engine.Game.Headless(TestScenes.Setup);

    protected TrainingHall Hall { get; }

    protected PlayerController Hero => Hall.Hero;

    protected CancellationToken Token => Hall.Scene.Token;

    /// <summary>The texts that can be seen floating now.</summary>
    protected IEnumerable<string> Floating =>
        from effect in Hall.Effects.Object.FindAll<FloatingEffect>()
        where ((Element)effect.Object).Opacity > 0
        select string.Join(' ', effect.Object.FindAll<Label>().Select(label => label.Text));

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void AssertNear(Vector3 expected, Vector3 actual, float within = 0.02f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"{actual} is not within {within} of {expected}.");

    protected bool Shows(string name) => Hall.Scene.FindAll<SceneObject>().Any(thing => thing.Name == name);

    /// <summary>
    /// Renews the velocity before each frame, as held input would; a fraction of a step counts as a
    /// whole frame.
    /// </summary>
    protected void Steer(Vector3 direction, float seconds)
    {
        for (int frame = 0; frame < seconds / Game.Step; frame++)
        {
            Hero.SetVelocity(direction);
            Game.RunFrame();
        }
    }
}
