/*
 * Shows enemies, fight controls, and the fog and map of large levels. Enemy popups are opened one
 * after another by ShowEnemiesAsync, and ShowKinds adds a second task that closes them by key.
 * Approach builds a single room with a group of guards at a given distance. WanderAsync starts a
 * real level, uncovers it by letting Explore extend a trail of points from encounter to encounter,
 * and finally moves the hero onto that trail; ChooseWaypointAsync goes on from there with the
 * pointer on the map.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Popups;
using Vantor.Prototypes.Interface;
using Vantor.Prototypes.Places;
using Vantor.Prototypes.Runs;
using LogLevel = CorvaneCore.Logging.LogLevel;

namespace Vantor.Prototypes.Screens;

/// <summary>The controls of a fight, the details of every enemy, and the map and the fog of levels that have been walked.</summary>
public static class SightScenes
{
    /// <summary>
    /// An upper limit: a level with fewer encounters is finished once all have been visited.
    /// </summary>
    const int Stops = 16;

    public static IEnumerable<TestScene> All =>
    [
        new("EnemyInfoTest", scene => ShowEnemiesAsync(scene, EnemyRecord.FromCSV()).Drop(scene)),
        new("enemy-kinds", ShowKinds),
        new("enemy-strip", scene => Approach(scene, distance: 4.5f)),
        new("fight-controls", scene => Approach(scene, distance: 2.5f)),
        new("map-chosen", scene => ChooseWaypointAsync(scene.Game).Drop()),
        .. Of("crypt", "Crypt_Large"),
        .. Of("forest", "Forest_Large"),
    ];

    static IEnumerable<TestScene> Of(string place, string spec) =>
    [
        new($"fog-{place}", scene => WanderAsync(scene.Game, spec, opensMap: false).Drop()),
        new($"map-{place}", scene => WanderAsync(scene.Game, spec, opensMap: true).Drop()),
    ];

    static async Task ShowEnemiesAsync(Scene scene, IEnumerable<EnemyRecord> enemies)
    {
        KitScenes.Sheet(scene, new Panel());
        LogManager.ResetUntil(scene.Token, LogLevel.Trace, new() { [""] = new(LogLevel.Trace, TagColor: "red") });
        foreach (EnemyRecord enemy in enemies)
        {
            LogManager.GetLogger("EnemyInfoTest").LogTrace($"Loading enemy {enemy.Name}");
            // Awaited, so the next enemy is loaded only after this popup has closed.
            await Prefabs.Instance.EnemyInfoPopup.ShowAsync(popup => popup.OpenAsync(null, null, enemy, [enemy.HealthMax], scene.Token));
        }
    }

    /// <summary>The strongest of each kind, for a second each.</summary>
    static void ShowKinds(Scene scene)
    {
        // DistinctBy keeps the first record it meets, so reversing first keeps the last one in the
        // table for each look. Records a1, b1, a2 become a2, b1.
        EnemyRecord[] kinds = [.. EnemyRecord.FromCSV().Reverse().DistinctBy(enemy => enemy.VisualAssetName)];
        ShowEnemiesAsync(scene, kinds).Drop(scene);
        TurnPagesAsync().Drop(scene);

        async Task TurnPagesAsync()
        {
            // One tap fewer than there are kinds, so the last popup stays open: with three kinds,
            // Escape comes after about one and two seconds.
            foreach (EnemyRecord _ in kinds.Skip(1))
            {
                await Frame.Delay(1, scene.Token);
                scene.Game.Tap(Key.Escape);
            }
        }
    }

    static void Approach(Scene scene, float distance)
    {
        SampleHero.Veteran.Create();
        HandMadeLevel.EnterQuest(TrialCrypt.Quest);
        var level = new HandMadeLevel(scene);
        level.AddRoom(-2, -2, 2, 2);
        // The first enemy of each group among those of power level 20 or more.
        string[] kinds =
            [.. EnemyRecord.FromCSV().Where(enemy => enemy.PowerLevel >= 20).DistinctBy(enemy => enemy.GroupId).Select(enemy => enemy.Id)];
        // Five guards, with the first kind twice: kinds A, B, C, D give A, A, B, C, D. The range
        // needs at least four kinds and throws with fewer.
        level.Contain("Guards", new(0, 0, distance), 3, holder => HandMadeLevel.AddEnemies(holder, [kinds[0], .. kinds[..4]]));
        level.Start();
    }

    /// <summary>Lifts the fog along the way from one encounter to the nearest other, and leaves the hero at a safe place near its end.</summary>
    static async Task WanderAsync(Game game, string spec, bool opensMap)
    {
        LevelScenes.Play(spec);
        // Waits without a token, because the level's own token can be had only once DungeonMain is
        // there; later waits use that one.
        await Frame.Until(() => game.World.Find<DungeonMain>() != null, default);
        CancellationToken token = game.World.Find<DungeonMain>()!.Token;
        await Frame.Delay(0.3f, token);
        PlayerController hero = game.World.Find<PlayerController>()!;
        List<EncounterContainer> sights = [.. game.World.FindAll<EncounterContainer>()];
        // The last point marks how far the exploration has come. The hero himself stays where he
        // is until the end.
        List<Vector3> trail = [hero.Position];
        for (int stop = 0; stop < Stops && sights.Count > 0; stop++)
        {
            // Measured from the end of the trail, so the order is a chain of nearest neighbours
            // and depends on the starting point.
            EncounterContainer next = sights.MinBy(sight => Vector3.Distance(sight.Position, trail[^1]))!;
            sights.Remove(next);
            Explore(hero, trail, next.Position);
            // Explore has just extended the trail, so this asks whether the way really ended near
            // the encounter. A waypoint that could not be approached closely enough stays
            // inactive.
            next.Object.Find<TeleportWaypointEncounter>()?.Setup(active: next.IsInAggroRange(trail[^1]));
        }
        // Walks back from the end of the trail to the latest point more than 10 units from all
        // enemy groups, so that the view isn't disturbed by a fight. Without enemies that is the
        // very end; if no point qualifies, Last throws.
        hero.SetPosition(trail.Last(place => game.World.FindAll<EnemyEncounter>().All(group => Vector3.Distance(group.Position, place) > 10)));
        game.World.Find<CameraController>()!.Snap();
        await Frame.Delay(0.3f, token);
        if (opensMap)
            game.Tap(Key.M);
    }

    static async Task ChooseWaypointAsync(Game game)
    {
        await WanderAsync(game, "Crypt_Large", opensMap: true);
        // WanderAsync returns right after tapping the map key, so the map is given half a second
        // before its chart is searched.
        await Frame.Delay(0.5f, game.Scenes.Current.Token);
        MapChart chart = game.World.Find<MapUI>()!.Chart;
        // The pointer is moved first, so that the wheel and the press act at the last icon.
        game.Pointer.MoveTo(chart.FindAll<MapIconContainer>()[^1].MiddleInWindow);
        game.Pointer.Wheel(12);
        game.Pointer.Press(isSure: true);
        game.Pointer.Release();
    }

    /// <summary>
    /// Walks the path in thought, from the end of the trail to the goal, within a single frame. The
    /// trail is extended in place, which is how the caller learns where the way ended.
    /// </summary>
    static void Explore(PlayerController hero, List<Vector3> trail, Vector3 goal)
    {
        Ground ground = hero.Object.FindAbove<Ground>()!;
        var way = new WalkPath();
        ground.Mesh.FindPath(trail[^1], goal, way);
        foreach (Vector3 corner in way.Points)
        {
            // Steps are capped at 1.5 units so that sight is taken at short intervals and not just
            // at the corners. A corner 4 units away on level ground gives steps of 1.5, 1.5 and 1,
            // and the tolerance of 0.01 absorbs rounding.
            while (Vector3.Distance(trail[^1], corner) > 0.01f)
            {
                trail.Add(trail[^1] + (corner - trail[^1]).Flat().AtMost(1.5f).Raised());
                ground.Sight.Look(trail[^1], MapTweakable.Instance.VisionRadius);
                // Updated at each step with a fixed delta of 1, because no frames pass here that
                // could supply one.
                ground.Fog.Update(ground.Sight, delta: 1);
                hero.VisibilityController.Map.Visit(trail[^1]);
            }
        }
    }
}
