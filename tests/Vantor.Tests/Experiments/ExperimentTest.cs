/*
 * Gives a test class one prototype scene in a headless game, with its log and helpers to find and
 * click parts by name. xUnit creates a new instance for each test case and disposes it afterwards,
 * so game and log aren't shared between tests.
 */
using Vantor.Prototypes;

namespace Vantor.Tests.Experiments;

/// <summary>One of the prototypes, opened alone, with its log.</summary>
public abstract class ExperimentTest : IDisposable
{
    protected ExperimentTest(string scene)
    {
        // Logged is filled by its initializer before this body runs, so the sink can take entries
        // from the very start.
        Game = Engine.Game.Headless(TestScenes.Opening(scene) with { LogSinks = [Logged.Add] });
        Game.Run(seconds: 0.1f);
    }

    protected HeadlessGame Game { get; }

    protected List<LogEntry> Logged { get; } = [];

    protected string Phase => Named<Label>("Phase").Text;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Looks in the first loaded scene, hidden parts included, and throws if no part has the name.
    /// </summary>
    protected T Named<T>(string name) where T : SceneObject =>
        Game.Scenes.Loaded[0].FindAll<T>(hiddenToo: true).First(part => part.Name == name);

    protected void Click(params string[] names)
    {
        foreach (string name in names)
        {
            Game.Click(name);
            // Lets the scene answer one click before the next.
            Game.Run(seconds: 0.1f);
        }
    }
}
