/*
 * Plays small hand-made levels to check what the hero sees, what the map remembers of it and where
 * a click on the map may take him. Each Playthrough builds its level in the callback, then the
 * test walks the hero about and reads the visibility state, the fog or the icons. Icons are
 * refreshed by an explicit update before they are read. The last tests leave the map and check, in
 * a bare headless game, how a QualityFilter reacts to the quality of the machine.
 */
using KVR.Modules.QualitySettings;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Sight;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Widgets;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;
using Vantor.Tessary;
using Vantor.Tests.Gameplay.Dungeon;

namespace Vantor.Tests.Gameplay.Sight;

public class SightTests
{
    /// <summary>
    /// The tuning in use by the game, so the tests compare with its values instead of repeating
    /// them.
    /// </summary>
    static MapTweakable Tuning => MapTweakable.Instance;

    [Fact]
    public void An_enemy_and_his_health_bar_show_only_while_the_hero_sees_him()
    {
        using var run = new Playthrough(level =>
            level.Contain("Guard", new(10, 0, 10), 1, holder => HandMadeLevel.AddEnemies(holder, "skeleton_01")));
        // Looks reads the tint and the canvas afresh at each call, so one helper serves before,
        // during and after the sighting.
        SceneObject enemy = run.The<EnemyController>().Object;
        (int, bool) Looks() => (enemy.Find<ModelView>()!.Tint.Alpha, enemy.Find<CameraFacingCanvas>()!.Canvas.IsVisible);
        Assert.Equal((0, false), Looks());

        run.WalkTo(new(5, 0, 5));
        // The alpha must be exactly 255 or 0, so the game runs on after each walk until any change
        // has finished.
        run.Game.Run(seconds: 0.5f);
        Assert.Equal((255, true), Looks());

        // From 7 metres away he goes to 21 metres away, which takes the guard out of sight again.
        run.WalkTo(new(-5, 0, -5));
        run.Game.Run(seconds: 1);
        Assert.Equal((0, false), Looks());
    }

    [Fact]
    public void No_speech_bubble_shines_or_can_be_clicked_in_the_dark()
    {
        using var run = new Playthrough(level =>
            level.Place(StoryEncounter.TemplateFor("person_wick"), new(10, 0, 10), 1, wick => wick.FromSpec(new("Event_Cat"))));
        StoryBubble bubble = run.The<StoryBubble>();
        // The raycast goes through the middle of the sign itself, so a miss can only come from the
        // bubble refusing the pointer, not from a badly aimed click.
        Canvas sign = bubble.Object.Find<Canvas>()!;
        (bool, bool) Looks() => (sign.IsVisible, bubble.Raycast(sign.Root.MiddleInWindow));
        run.Game.Run(seconds: 0.5f);
        Assert.Equal((false, false), Looks());

        run.WalkTo(new(5, 0, 5));
        run.Game.Run(seconds: 0.5f);
        Assert.Equal((true, true), Looks());
    }

    [Fact]
    public void Remembered_ground_turns_grey_by_the_tuned_weights()
    {
        using var run = new Playthrough(level => level.Scene.Add<Atmosphere>());
        Vector3 weights = run.The<Atmosphere>().GreyWeights;

        Assert.Equal(1, weights.Length(), tolerance: 0.001f);
        // A length of 1 and an unchanged ratio of X to Z together show that the tuned weights are
        // scaled as a whole, which keeps the balance between the channels.
        Assert.Equal(Tuning.FogParams.X / Tuning.FogParams.Z, weights.X / weights.Z, tolerance: 0.001f);
    }

    [Fact]
    public void A_portal_that_was_approached_turns_green_and_takes_the_hero_back_to_it()
    {
        Vector3 portal = new(10, 0, 10);
        using var run = new Playthrough(level => level.PlaceExit(portal));
        VisibilityController sight = run.Avatar.VisibilityController;
        // This view is handed in with each question, so it stays valid for the clicks after the
        // walk, although the hero has moved.
        MapView view = sight.Map.Overview(900);
        Assert.Null(sight.MapToTeleport(view, view.WorldToMap(portal)));

        run.WalkTo(new(6, 0, 6));

        Assert.Equal(Tuning.TeleportIconActiveColor, Assert.Single(IconsOf(sight)).Colour);
        // The click may miss by less than the activation range, measured in map units, and the
        // answer is still the exact place of the portal. One unit inside the range works and one
        // unit outside gives null.
        Assert.Equal(portal, sight.MapToTeleport(view, view.WorldToMap(portal) + new Vector2(Tuning.TeleportActivationRange - 1, 0)));
        Assert.Null(sight.MapToTeleport(view, view.WorldToMap(portal) + new Vector2(Tuning.TeleportActivationRange + 1, 0)));
    }

    [Fact]
    public void The_enemies_that_a_quest_asks_for_have_an_icon_of_their_own()
    {
        // Filled by the callback while the Playthrough is being built, so it must not be read
        // before that.
        EncounterContainer guards = null!;
        using var run = new Playthrough(level =>
            guards = level.Contain("Guards", new(10, 0, 10), 1, holder => HandMadeLevel.AddEnemies(holder, "skeleton_01")));
        string group = run.The<EnemyController>().Definition.GroupId;
        // Takes the first quest of the wanted kind from the real quest table, which means the test
        // needs at least one quest of each kind there. Assert.Single also demands that the
        // container shows one sprite only.
        string IconFor(Func<QuestRecord, bool> kind) => Assert.Single(MapIcon.Of(guards, QuestCollection.FromCSV().First(kind))!.Sprites);

        Assert.Equal(Tuning.RequiredEnemyIcon, IconFor(quest => quest.IsRequiredEnemy(group)));
        // This quest asks for particular enemies too, but for others than this group, so the
        // guards keep the common icon.
        Assert.Equal(Tuning.EnemyIcon, IconFor(quest => quest.ShouldKillSpecificEnemies && !quest.IsRequiredEnemy(group)));
    }

    [Fact]
    public void A_corridor_narrows_the_sight()
    {
        using var run = new Playthrough(level => level.Scene.Add<NarrowWest>());
        Assert.Equal(Tuning.VisionRadius, run.The<Ground>().Sight.Radius);

        // West of x = -1 NarrowWest gives the factor 0, which selects the low radius; at the start
        // its factor 1 gives the full one.
        run.WalkTo(new(-3, 0, 0));

        Assert.Equal(Tuning.VisionRadiusLow, run.The<Ground>().Sight.Radius);
    }

    [Fact]
    public void The_map_knows_only_what_was_seen_and_forgets_what_was_taken()
    {
        // The pile is about 15.6 metres from the middle, and halfway there the distance is 7.8
        // metres, near enough to see it without picking it up.
        Vector3 far = new(-11, 0, 11), pillar = new(4, 0, 0);
        using var run = new Playthrough(level =>
        {
            level.Place(ResourceEncounter.TemplateFor("pile_small"), far, 1, pile => pile.FromSpec(new(MinCoin: 1, MaxCoin: 2)));
            level.Scene.AddScenery("brazier", pillar);
        });
        VisibilityController sight = run.Avatar.VisibilityController;
        Assert.Empty(IconsOf(sight));
        Assert.Equal(255, sight.PaintFog().At(far).Alpha);
        Assert.Equal(Tuning.NavMeshColor, sight.GroundLayer.At(-pillar));
        // The brazier takes its place out of the walkable ground, so the mesh colour is missing
        // there but present at the mirrored point.
        Assert.NotEqual(Tuning.NavMeshColor, sight.GroundLayer.At(pillar));

        run.WalkTo(far / 2);
        // Going back first shows that the icon and the cleared fog are remembered, not merely in
        // view at the moment.
        run.WalkTo(default);
        Assert.Equal(far, Assert.Single(IconsOf(sight)).Place);
        Assert.Equal(0, sight.PaintFog().At(far).Alpha);

        run.WalkTo(far);
        // The icon goes only with the loot, so the test waits until the container has no
        // encounters left.
        run.Game.RunUntil(() => run.The<EncounterContainer>().Encounters.Count == 0);
        Assert.Empty(IconsOf(sight));
    }

    [Fact]
    public void A_container_is_reported_once_when_its_icon_appears()
    {
        using var run = new Playthrough(level => level.PlaceExit(new(10, 0, 10)));
        List<EncounterContainer> reported = [];
        int CountAfterUpdate()
        {
            run.Avatar.VisibilityController.UpdateMapIconsVisibility(reported.Add);
            return reported.Count;
        }

        Assert.Equal(0, CountAfterUpdate());
        run.WalkTo(new(6, 0, 6));

        // The tuple calls the update twice, from left to right: the first call reports the portal,
        // the second adds nothing, and the count stays 1.
        Assert.Equal((1, 1), (CountAfterUpdate(), CountAfterUpdate()));
    }

    [Fact]
    public void Icons_that_overlap_on_the_map_stay_at_their_places()
    {
        // Only 0.3 metres apart, so their icons cover each other on the map. The order counts as
        // well, because the comparison goes through both sequences in step.
        Vector3[] places = [new(4, 0, 4), new(4.3f, 0, 4)];
        using var run = new Playthrough(level => Array.ForEach(places, place =>
            level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), place, 1, waypoint => waypoint.Setup(active: true))));

        run.OpenMap();

        MapChart chart = run.Hud.Map.Chart;
        Assert.Equal(places.Select(chart.View.WorldToMap), chart.FindAll<MapIconContainer>().Select(icon => icon.Shift));
    }

    /// <summary>
    /// As the rows show, a leading enemy gives a skull followed by the icon of the next encounter,
    /// and anything after that is dropped. Without an enemy in front, only the first encounter
    /// counts, so an enemy behind a chest stays hidden. A story alone has no icon.
    /// </summary>
    [Theory]
    [InlineData("enemy chest", "skull chest")]
    [InlineData("chest enemy", "chest")]
    [InlineData("chest chest", "chest")]
    [InlineData("enemy altar chest", "skull altar")]
    [InlineData("story", "")]
    public void The_order_in_a_container_decides_its_icons(string encounters, string icons)
    {
        EncounterContainer container = null!;
        using var run = new Playthrough(level => container = level.Contain("Pile", new(9, 0, 9), 1, holder =>
            Array.ForEach(encounters.Split(' '), kind => Add(holder, kind))));

        // No quest is passed, so enemies get their common icon, and a missing icon counts as an
        // empty list.
        IEnumerable<string> sprites = MapIcon.Of(container, null)?.Sprites ?? [];

        Assert.Equal(icons, string.Join(' ', sprites.Select(Path.GetFileNameWithoutExtension)));
    }

    [Fact]
    public void Free_teleport_leads_to_any_ground_that_was_seen()
    {
        using var run = new Playthrough(_ => { });
        VisibilityController sight = run.Avatar.VisibilityController;
        MapView view = sight.Map.Overview(900);
        bool Reaches(float x, float z) => sight.MapToTeleport(view, view.WorldToMap(new(x, 0, z))) != null;
        run.Game.Run(seconds: 0.5f);
        Assert.False(sight.TeleportIsAvailable || Reaches(3, 3));

        sight.DebugFreeTeleport();
        // The point (3, 3) is 4 metres from the middle and has been seen; (11, 11) is over 15
        // metres away and has not.
        Assert.Equal((true, true, false), (sight.TeleportIsAvailable, Reaches(3, 3), Reaches(11, 11)));

        sight.DebugDefog();
        // Lifting the fog opens the unseen ground, but (40, 0) has no ground to land on and stays
        // out of reach.
        Assert.Equal((true, false), (Reaches(11, 11), Reaches(40, 0)));
    }

    [Theory]
    [InlineData(SimpleQuality.Low, 1)]
    [InlineData(SimpleQuality.Medium, 1)]
    [InlineData(SimpleQuality.High, 8)]
    public void A_quality_filter_acts_on_its_tier_and_below(SimpleQuality machine, float range)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        Quality.Instance!.SetQuality(machine);
        PointLight light = game.Scenes.Current.Child("Lamp").Add<PointLight>(lamp => lamp.Range = 8);
        // The filter is set to Medium: a machine of Low or Medium gets the range 1, while High
        // keeps the 8 that the lamp was given.
        light.Object.Add<QualityFilter>(filter =>
            (filter.Quality, filter.Actions) = (SimpleQuality.Medium, QualityFilter.FilterAction.SetLightRangeTo1));

        game.RunFrame();

        Assert.Equal(range, light.Range);
    }

    [Theory]
    [InlineData(QualityFilter.FilterAction.DisableParticleLights, false, true)]
    [InlineData(QualityFilter.FilterAction.DisableObject, true, false)]
    public void A_quality_filter_switches_off_only_what_it_is_told_to(QualityFilter.FilterAction action, bool shines, bool stays)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        SceneObject fire = game.Scenes.Current.Child("Fire");
        fire.Add<ParticleView>(view => view.Style = ParticleStyles.Glitter);
        PointLight light = fire.Add<PointLight>();
        // By the rule of the test above, High covers the lower tiers too, so the quality of the
        // machine need not be set here.
        fire.Add<QualityFilter>(filter => (filter.Quality, filter.Actions) = (SimpleQuality.High, action));

        game.RunFrame();

        // The two flags are independent: a disabled object leaves its light's own switch on, and a
        // disabled light leaves the object active.
        Assert.Equal((shines, stays), (light.IsEnabled, fire.IsActive));
    }

    /// <summary>
    /// Updates before reading, so that the icons match what the hero has seen by now; nobody needs
    /// to be told of new ones, hence the null callback.
    /// </summary>
    static IEnumerable<MapIcon> IconsOf(VisibilityController sight)
    {
        sight.UpdateMapIconsVisibility(onBecomeVisible: null);
        return sight.MapIcons;
    }

    /// <summary>
    /// Any word without a branch of its own is taken as the name of a resource template, so a new
    /// kind of encounter needs its own branch.
    /// </summary>
    static void Add(SceneObject holder, string kind)
    {
        if (kind == "enemy")
            HandMadeLevel.AddEnemies(holder, "skeleton_01");
        else if (kind == "story")
            holder.Child("Story").Add<StoryEncounter>().FromSpec(new("Event_Cat"));
        else if (kind == "altar")
            holder.Create(AltarEncounter.TemplateFor(kind), default, altar => altar.FromSpec(new(null, "Health", "Damage", 40, 5)));
        else
            holder.Create(ResourceEncounter.TemplateFor(kind));
    }

    sealed class NarrowWest : VisionRadiusController
    {
        public override float GetVisibilityFactor(Vector3 position) => position.X < -1 ? 0 : 1;
    }
}
