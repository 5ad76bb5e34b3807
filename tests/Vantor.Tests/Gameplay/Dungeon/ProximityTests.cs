/*
 * Feeds a ProximityTrigger a row of distances by hand and counts how often the tweens of a
 * TriggerTweens on the same object play.
 */
using Vantor.Gameplay.Triggers;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class ProximityTests
{
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void Tweens_play_at_each_entry_or_only_the_first_and_the_edge_changes_nothing(bool onlyOnce, int expected)
    {
        using HeadlessGame game = Game.Headless();
        int played = 0;
        SceneObject trap = game.Scenes.Current.Child("Trap");
        trap.Add<TriggerTweens>(tweens =>
        {
            (tweens.ProximityTriggerRadius, tweens.OnlyOnce) = (2, onlyOnce);
            tweens.TweensToActivate = [() => Task.FromResult(++played)];
        });
        ProximityTrigger trigger = trap.Add<ProximityTrigger>();

        // With a radius of 2, the opening 2 and 3 do not enter, 1 enters and plays, 2 is the edge
        // and does not leave, 3 leaves, and the last 1 plays again. That makes two, or one with
        // OnlyOnce.
        foreach (float distance in (float[])[2, 3, 1, 2, 1, 3, 1])
            trigger.Watch(new(distance, 0, 0));

        Assert.Equal(expected, played);
    }
}
