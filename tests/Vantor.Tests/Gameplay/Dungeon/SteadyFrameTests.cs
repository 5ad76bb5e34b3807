using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class SteadyFrameTests
{
    [Fact]
    public void Walking_through_a_level_makes_no_garbage()
    {
        using var run = new Playthrough(TrialCrypt.Furnish, TrialCrypt.Quest);
        for (int lap = 0; lap < 4; lap++)
        {
            run.Hold(seconds: 0.4f, Key.D);
            run.Hold(seconds: 0.4f, Key.A);
        }
        run.Game.Keyboard.Press(Key.D);

        long before = GC.GetAllocatedBytesForCurrentThread();
        run.Game.Run(seconds: 0.4f);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
