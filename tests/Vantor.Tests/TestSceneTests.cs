using CorvaneCore.Random;
using Vantor.Prototypes;

namespace Vantor.Tests;

/// <summary>Keeps every scene that opens alone in working order. A logged error, also while it closes, fails its case.</summary>
public class TestSceneTests
{
    public static TheoryData<string> Names => [.. TestScenes.All.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_scene_shows_something_bears_being_answered_and_closes(string name)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(name));
        StaticRandom.Seed(1);

        game.Run(seconds: 3);
        Assert.True(game.Camera != null || game.Canvases.Count > 0, "There is nothing to look at.");

        foreach (Key answer in new[] { Key.Space, Key.Escape, Key.Enter, Key.Escape })
        {
            game.Strike(answer);
            game.Run(seconds: 1);
        }
    }
}
