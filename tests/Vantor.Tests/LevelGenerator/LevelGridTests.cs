/*
 * Grows one large crypt and looks for walkable ground at the middle of its inner walls, where
 * there must be none.
 */
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;

namespace Vantor.Tests.LevelGenerator;

public sealed class LevelGridTests
{
    [Fact]
    public void Inner_walls_stand_where_nobody_can_walk()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        GeneratedLevel level = SampleLevels.Order("Crypt_Large").Grow(100)!;
        Ground ground = level.Enter(game.Scenes.Current);

        Vector2[][] walls = [.. level.Root.InnerWalls];

        // Assert.All passes on an empty list, so without this line a level with no inner walls
        // would prove nothing.
        Assert.NotEmpty(walls);
        Assert.All(walls, wall => Assert.Null(ground.Mesh.FindNearest(((wall[0] + wall[1]) / 2).Raised(), within: 0.1f)));
    }
}
