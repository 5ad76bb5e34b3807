using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class SteadyFrameTests
{
    [Fact]
    public void Walking_through_a_level_makes_no_garbage_between_two_steps()
    {
        using var run = new Playthrough(TrialCrypt.Furnish, TrialCrypt.Quest);
        for (int lap = 0; lap < 4; lap++)
        {
            run.Hold(seconds: 0.4f, Key.D);
            run.Hold(seconds: 0.4f, Key.A);
        }
        run.Game.Keyboard.Press(Key.D);

        int framesWithGarbage = Enumerable.Range(0, 24).Count(_ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            run.Game.RunFrame();
            return GC.GetAllocatedBytesForCurrentThread() > before;
        });

        Assert.InRange(framesWithGarbage, 0, 3);   // each footstep is a sound that starts
    }
}
