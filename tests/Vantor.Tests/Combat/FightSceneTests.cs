/*
 * Runs the named fight scenes in a headless game with a fixed seed and steps of 0.05 seconds, and
 * demands that the enemies end up hidden or gone with no health left.
 */
using CorvaneCore.Random;
using Vantor.Gameplay.Enemies;
using Vantor.Prototypes;
using Vantor.Prototypes.Fights;

namespace Vantor.Tests.Combat;

public class FightSceneTests
{
    public static TheoryData<string> Names => [.. FightScenes.All.Select(scene => scene.Name).Except(["fight-retreat", "fight-invisibility"])];

    [Theory, MemberData(nameof(Names))]
    public void In_a_real_run_the_fight_is_won_and_every_enemy_buried(string name)
    {
        using var game = Game.Headless(TestScenes.Opening(name));
        StaticRandom.Seed(1);
        game.Step = 0.05f;
        // Enemies have to be there first, or the next wait, for none to be found, would end at
        // once.
        game.RunUntil(() => game.World.Find<EnemyController>() != null);

        game.RunUntil(() => game.World.Find<EnemyController>() is null, atMost: 90);

        Assert.All(game.World.FindAll<EnemyController>(hiddenToo: true).ToList(), enemy => Assert.Equal(0, enemy.Health));
    }
}
