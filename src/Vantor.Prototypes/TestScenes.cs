/*
 * Gathers the scenes that can open alone and turns them into setups that the game can run. Groups
 * sorts them by topic, All flattens the groups, and Setup adds them by name to the game's own
 * scenes. Opening takes Setup and puts a load of the chosen scene behind the other start steps, so
 * that the platform and the unsaved player state come first. The static properties are filled in
 * the order in which they are written, All from Groups and Setup from All, so they cannot change
 * places.
 */
using System.Net;
using Tessary.Platform;
using Vantor.App;
using Vantor.Hero;
using Vantor.Prototypes.Experiments.Backend;
using Vantor.Tessary;

namespace Vantor.Prototypes;

/// <summary>All scenes that open alone. The shipped game has no menu for them.</summary>
public static class TestScenes
{
    public static IReadOnlyList<TestSceneGroup> Groups { get; } =
    [
        new("The town and the way into it", [.. Places.TownScenes.All, new("loading", scene => scene.Create(StartMain.Template))]),
        new("A run: each encounter of a small crypt", Runs.TrialCrypt.Scenes),
        new("Grown levels", Places.LevelScenes.All),
        new("Fights", Fights.FightScenes.All),
        new("Heroes, pets and people", Avatars.AvatarScenes.All),
        new("The HUD and the settings", Screens.HudScenes.All),
        new("Enemies' details, fog and map", Screens.SightScenes.All),
        new("Dialogs: stories, skill checks, altars, fishing", Screens.DialogScenes.All),
        new("Quests and the ends of a run", Screens.QuestScenes.All),
        new("Inventory, pets, masteries and backpack", Screens.HeroScenes.All),
        new("Shops", Screens.ShopScenes.All),
        new("What screens are made of", [.. Interface.KitScenes.All, new("cells", Screens.CellScene.Build), .. Screens.MechanismScenes.All]),
        new("Drawing and walking, without rules",
            [new("crypt", Places.Crypt.Build), new("crypt-explored", Places.Crypt.BuildExplored), new("still-life", Places.StillLife.Build)]),
        new("Prototypes", Experiments.ExperimentScenes.All),
    ];

    /// <summary>
    /// Each name becomes a key of Setup's dictionary, whose constructor throws on a duplicate, so a
    /// name must differ from the others here, from the game's own scenes and from the added
    /// experiments.
    /// </summary>
    public static IReadOnlyList<TestScene> All { get; } = [.. Groups.SelectMany(group => group.Scenes)];

    /// <summary>The game with a hero who is never saved, and no scene yet.</summary>
    public static GameSetup Setup { get; } = VantorGame.Setup with
    {
        Scenes = new Dictionary<string, Action<Scene>>(
        [
            .. VantorGame.Setup.Scenes,
            .. All.Concat(Experiments.ExperimentScenes.Added).Select(scene => KeyValuePair.Create(scene.Name, scene.Build)),
        ]),
        Start = StartWith(server: null),
    };

    /// <summary>The same game, starting in one scene. With a server, its platform has a connection to it.</summary>
    public static GameSetup Opening(string name, DnsEndPoint? server = null) => Setup with
    {
        Start = [.. StartWith(server), game => game.Scenes.Load(name)],
        LogSinks = server is null ? [] : [LogBoard.Hear],
    };

    /// <summary>
    /// The platform must be set before a scene asks for Main, because Main hands the platform's
    /// connection to its LogicService while it is being created.
    /// </summary>
    static Action<Game>[] StartWith(DnsEndPoint? server) =>
    [
        _ => Quality.Initialize(),
        _ => Main.Platform = server is null ? GamePlatform.Build(PlatformEnvironment.Production) : BackendScenes.PlatformFor(server),
        _ => PlayerState.InitialiseWithoutPersistence(),
    ];
}
