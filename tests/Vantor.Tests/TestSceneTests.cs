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

    [Theory]
    [InlineData("ShopTest")]
    [InlineData("PetShopTest")]
    public void A_shop_charges_the_hero_of_its_scene_and_not_the_penniless_one_of_the_game(string name)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(name));
        game.Run(seconds: 1);

        game.Click("Offer 0");
        game.Run(seconds: 1);
        game.Click("Buy");
        game.Run(seconds: 1);

        Assert.DoesNotContain(game.Scenes.Current.FindAll<Element>(), cell => cell.Name == "Offer 0");
    }
}
