/*
 * Registers two test scenes, both built on one level that is grown on the spot from a fixed spec
 * and seed. AddLevel comes first in each, since what follows works on the level's objects. Play
 * leaves the walkable ground to its editor component, while Explore builds it here and then wires
 * a hero, a map button and the map into a VisibilityTest.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Kit;
using Vantor.LevelGenerator;
using Vantor.Prototypes.Experiments.Controls;
using Vantor.Prototypes.Experiments.Navigation;
using Vantor.Prototypes.Runs;

namespace Vantor.Prototypes.Experiments.SavedLevels;

/// <summary>Scenes that begin with a finished level. There are no scene files, so the level is kept as its seed.</summary>
static class SavedLevelScenes
{
    const string Spec = "Crypt_Large";
    const int Seed = 12;

    public static IEnumerable<TestScene> All => [new(nameof(GeneratedLevelSceneEditor), Play), new(nameof(VisibilityTest), Explore)];

    static void Play(Scene scene)
    {
        AddLevel(scene);
        scene.Create(PlayerController.Placeholder);
        // Comes after the level, because this component searches the loaded scenes for it as soon
        // as it is created, and throws if it finds none.
        scene.Child("Editor").Add<GeneratedLevelSceneEditor>();
    }

    static void Explore(Scene scene)
    {
        AddLevel(scene).Add<NavigationSurface>().Build();
        foreach (TeleportWaypointEncounter waypoint in scene.FindAll<TeleportWaypointEncounter>())
            waypoint.Setup(active: true);
        PlayerController hero = ControlScenes.AddWalkingHero(scene, VisibilityTest.CameraYawDegrees);

        var button = new IconButton("map", 78) { Name = "Map", Key = Key.M, Anchor = Anchor.TopRight, Margin = Theme.Far };
        scene.Put(new Panel { Children = { button } }.OnCanvas(CanvasOrder.Hud));
        Panel hint = scene.AddHint("W A S D walk and lift the fog. M opens and closes the map.");
        MapUI map = hint.Create(MapUI.Template);   // the map hides the canvas that holds it
        scene.Child("Test").Add<VisibilityTest>(test => test.Bind(hero.Object, map, button));
    }

    /// <summary>With a hero who has entered a quest there, but without a ground.</summary>
    static SceneObject AddLevel(Scene scene)
    {
        SampleHero.Veteran.Create();
        // First throws if no quest with this tag lies outside the boss arenas. The next line reads
        // the quest back from PlayerState, so it must be entered before the level is grown.
        HandMadeLevel.EnterQuest(QuestCollection.FromCSV().First(quest => quest.GeneratorTag == Spec && !quest.IsBossArena).Name);
        LevelGrid level = LevelOrder.For(PlayerState.CharacterData.CurrentDungeonQuest!, PlayerState.CharacterData).Grow(Seed)!.Root;
        scene.Children.Add(level.Object);
        scene.Add<LevelPlan>(plan => plan.Floors = level.Floors);
        scene.Add<Atmosphere>();
        return level.Object;
    }
}
