/*
 * Loads a generated dungeon level and compares the direction of its camera-facing props with the
 * camera's.
 */
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Prototypes;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class TurnedToCameraTests
{
    [Fact]
    public void The_portal_and_the_chests_of_a_generated_level_show_their_fronts()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);

        game.RunUntilDone(game.Scenes.Load("level-crypt-run"));
        game.RunUntil(() => game.World.Find<DungeonMain>() != null, atMost: 30);
        game.Run(seconds: 0.5f);

        // Height is dropped before normalising, since upright props can only match the camera's
        // direction along the ground.
        Vector3 towardsCamera = Vector3.Normalize(-game.Camera!.Object.Forward with { Y = 0 });
        // Assert.All passes on an empty list, so this first makes sure that the portal is there
        // and turned.
        Assert.NotNull(game.World.Find<DungeonPortalTemplate>()!.Object.Find<TurnedToCamera>());
        Assert.All(game.World.FindAll<TurnedToCamera>(), prop => Assert.InRange(Vector3.Dot(prop.Object.Forward, towardsCamera), 0.99f, 1.01f));
    }
}
