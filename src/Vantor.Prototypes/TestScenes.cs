using Vantor.App;
using Vantor.Hero;

namespace Vantor.Prototypes;

/// <summary>All scenes that open alone. The shipped game has no menu for them.</summary>
public static class TestScenes
{
    public static IReadOnlyList<TestScene> All { get; } =
    [
        .. Avatars.AvatarScenes.All,
        new("crypt", Places.Crypt.Build),
        new("crypt-explored", Places.Crypt.BuildExplored),
        .. Fights.FightScenes.All,
        .. Interface.KitScenes.All,
        .. Places.LevelScenes.All,
        .. Places.TownScenes.All,
        new("loading", scene => scene.Create(StartMain.Template)),
        .. Screens.ShopScenes.All,
        .. Screens.SightScenes.All,
        new("cells", Screens.CellScene.Build),
        new("still-life", Places.StillLife.Build),
        .. Screens.QuestScenes.All,
        .. Runs.TrialCrypt.Scenes,
        .. Screens.HudScenes.All,
        .. Screens.HeroScenes.All,
        .. Screens.DialogScenes.All,
        .. Screens.MechanismScenes.All,
    ];

    /// <summary>The game with a hero who is never saved, and no scene yet.</summary>
    public static GameSetup Setup { get; } = VantorGame.Setup with
    {
        Scenes = new Dictionary<string, Action<Scene>>(
            [.. VantorGame.Setup.Scenes, .. All.Select(scene => KeyValuePair.Create(scene.Name, scene.Build))]),
        Start =
        [
            _ => PlayerState.InitialiseWithoutPersistence(),
        ],
    };

    /// <summary>The same game, starting in one scene.</summary>
    public static GameSetup Opening(string name) => Setup with { Start = [.. Setup.Start, game => game.Scenes.Load(name)] };
}
