/*
 * Gathers the font, the scene builders, the named templates and the start steps in one static
 * setup. The scene keys are the names that the rest of the game passes to Game.Scenes.Load: the
 * last start step loads StartMain's, which leads to MenuMain's, and that goes on to the intro, the
 * avatar selection or the town.
 */
using Vantor.App.AvatarSelection;
using Vantor.App.Intro;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Town;
using Vantor.Interface.Popups;
using Vantor.LevelGenerator;

namespace Vantor.App;

/// <summary>What the game is made of. The window, the tests and the bot all start from here.</summary>
public static class VantorGame
{
    public static GameSetup Setup { get; } = new()
    {
        Font = "fonts/Lato-Medium.ttf",
        Scenes = new Dictionary<string, Action<Scene>>
        {
            [DungeonTemplateScene.Name] = DungeonTemplateScene.Build,
            [DungeonMain.TownScene] = TownScene.Build,
            ["Crypt"] = LocationScenes.Crypt,
            ["Forest"] = LocationScenes.Forest,
            [StartMain.SceneName] = scene => scene.Create(StartMain.Template),
            [MenuMain.SceneName] = scene => scene.Create(MenuMain.Template),
            [IntroScene.SceneName] = scene => scene.Create(IntroScene.Template),
            [AvatarSelectionMain.SceneName] = AvatarSelectionMain.Build,
        },
        Templates = Join(
        [
            HeldPart.Weapons,
            PetController.Templates,
            MonsterTemplates.All,
            [new(WhatsNewPopup.Path, WhatsNewPopup.Template)],
        ]),
        Start = new StartUp(new LogMonitoring(), GamePlatform.Build).Steps,
    };

    /// <summary>
    /// A key that stands in two of the lists makes the constructor throw, which fails the static
    /// initialiser and with it the first use of Setup.
    /// </summary>
    static Dictionary<string, Template> Join(IEnumerable<KeyValuePair<string, Template>>[] lists) => new(lists.SelectMany(list => list));
}
