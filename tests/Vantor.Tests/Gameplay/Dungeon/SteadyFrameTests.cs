using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class SteadyFrameTests
{
    /// <summary>
    /// What happens for the first time may allocate, in the game or in the runtime, and which lap it hits depends on the other tests.
    /// Garbage of every frame or of every footstep leaves no lap clean.
    /// </summary>
    [Fact]
    public void Walking_through_a_level_makes_no_garbage()
    {
        using var run = new Playthrough(TrialCrypt.Furnish, TrialCrypt.Quest);

        long[] bytesOfLaps = [.. Enumerable.Range(0, 10).Select(_ => Garbage.BytesOf(() => WalkLap(run)))];

        Assert.Contains(0, bytesOfLaps);
    }

    /// <summary>There and back: a count that is disturbed is taken again, and must not carry the hero on into a fight.</summary>
    static void WalkLap(Playthrough run)
    {
        Walk(run, Key.D);
        Walk(run, Key.A);
    }

    static void Walk(Playthrough run, Key key)
    {
        run.Game.Keyboard.Press(key, isSure: true);
        run.Game.Run(seconds: 0.4f);
        run.Game.Keyboard.Release(key);
    }
}
