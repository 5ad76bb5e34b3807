/*
 * Tests scenes that make a dungeon playable without the rest of the game: a saved level opened
 * through its editor object, and a map over a visible dungeon. The first two tests follow the
 * editor as it loads the dungeon scene, replaces the ground and stops the hero when it is switched
 * off. The last opens and closes the map by button and key and checks that choosing a waypoint has
 * no effect on the hero.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Interface.Dungeon.Map;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Experiments.Navigation;
using Vantor.Prototypes.Experiments.SavedLevels;

namespace Vantor.Tests.Experiments;

public class SavedLevelSceneTests
{
    [Fact]
    public void A_saved_level_can_be_played_until_its_editor_is_switched_off()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(nameof(GeneratedLevelSceneEditor)));
        game.Run(seconds: 1);
        Assert.Equal(DungeonTemplateScene.Name, game.Scenes.Current.Name);

        // The key stays down to the end, so the hero stops because the editor is off and not for
        // lack of input.
        game.Keyboard.Press(Key.W, isSure: true);
        game.RunUntil(() => PlayerController.Walking!.Position.Length() > 1);
        game.World.Find<GeneratedLevelSceneEditor>()!.IsEnabled = false;
        Vector3 last = PlayerController.Walking!.Position;
        game.Run(seconds: 1);

        Assert.Equal(last, PlayerController.Walking.Position);
    }

    /// <summary>
    /// The number stands for the new floors and also for the scenes loaded in addition to the
    /// first: with no object called Level there are neither.
    /// </summary>
    [Theory]
    [InlineData("Level", 1)]
    [InlineData("Cellar", 0)]
    public void The_old_ground_goes_first_and_only_a_level_brings_a_new_one(string name, int floors)
    {
        using HeadlessGame game = Game.Headless(new() { Scenes = new Dictionary<string, Action<Scene>> { [DungeonTemplateScene.Name] = _ => { } } });
        game.Tolerated = floors == 0 ? ["no active object named 'Level'"] : [];
        // The dungeon scene is registered with an empty builder, so the editor can load it without
        // a dungeon being made.
        Scene scene = game.Scenes.Current;
        // Far from the new floor, so that a leftover of it would show in the comparison.
        Ground ground = scene.Add<Ground>(old => old.Floors = [new(new(20), new(30))]);
        NavigationSurface.AddFloor(scene.Child(name), width: 4);

        scene.Add<GeneratedLevelSceneEditor>();
        game.RunFrame();

        // A floor of width 4 around the origin reaches from -2 to 2. For the other name the list
        // must be empty, so the old floor is gone there too.
        Assert.Equal(Enumerable.Repeat(new Area(new(-2), new(2)), floors), ground.Floors);
        Assert.Equal(1 + floors, game.Scenes.Loaded.Count);
    }

    [Fact]
    public void The_map_opens_again_and_again_and_a_chosen_waypoint_moves_nobody()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(nameof(VisibilityTest)));
        game.Run(seconds: 1);
        Assert.True(game.World.Find<Ground>()!.Fog.IsExplored(Vector3.Zero));
        // The map is still closed, so it is found only with hidden objects included.
        MapUI map = game.World.Find<MapUI>(hiddenToo: true)!;

        Answer(() => game.Click("Map"), isOpen: true);
        Answer(() => game.Click("Map"), isOpen: false);
        Answer(() => game.Strike(Key.M), isOpen: true);
        // Picks the waypoint nearest to the origin and clicks where its icon appears in the
        // window.
        game.ClickAt(map.Chart.FindAll<MapIconContainer>().MinBy(icon => icon.Icon.Place.Length())!.MiddleInWindow);
        game.Run(seconds: 1);
        Assert.NotNull(map.Chart.Destination);
        Answer(() => game.Strike(Key.Enter), isOpen: false);

        // Compared exactly: a destination was set and confirmed, yet the hero hasn't moved at all.
        Assert.Equal(Vector3.Zero, PlayerController.Walking!.Position);

        void Answer(Action act, bool isOpen)
        {
            act();
            // A second lets the map finish opening or closing before its state is read.
            game.Run(seconds: 1);
            Assert.Equal(isOpen, map.IsActive);
        }
    }
}
