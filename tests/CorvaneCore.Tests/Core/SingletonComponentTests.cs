/*
 * Checks that reading Instance is enough to create a singleton component, once, on an object under
 * the persistent scene.
 */
using CorvaneCore.Core;

namespace CorvaneCore.Tests.Core;

public class SingletonComponentTests
{
    [Fact]
    public void It_is_made_once_and_outlives_scenes()
    {
        using var game = Game.Headless();

        Bell first = Bell.Instance;

        Assert.Same(first, Bell.Instance);
        Assert.Same(game.Scenes.Persistent, first.Object.Parent);
    }

    sealed class Bell : SingletonComponent<Bell>;
}
