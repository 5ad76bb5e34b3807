/*
 * Offers test scenes that grow a level from an order and a seed, then show it in one of three
 * ways. Of and ShowHall prepare the order, Grow turns it into a level inside the scene, and either
 * LookFromAbove sets up one camera for the whole or Tour moves a camera from room to room. Play
 * takes another path: it prepares a hero with a quest and hands over to GeneratedLevelScene. The
 * same Seed serves them, except for the boss halls, whose quests bring their own.
 */
using System.Globalization;
using Vantor.GameData;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.LevelGenerator;

namespace Vantor.Prototypes.Places;

/// <summary>Grown levels of both places: whole from above, room by room, or to be played.</summary>
static class LevelScenes
{
    /// <summary>One whose rooms find their places at the first try, so that no error is logged.</summary>
    const int Seed = 12;

    /// <summary>As the game's camera stands to what it looks at.</summary>
    static readonly Vector3 TowardsCamera = Vector3.Normalize(new(0.42f, 0.73f, -0.54f));

    /// <summary>
    /// Each read makes a new list, but a level is grown no sooner than its scene's delegate runs.
    /// </summary>
    public static IEnumerable<TestScene> All =>
    [
        .. Of("crypt", "Crypt_Large", Mood.Crypt),
        .. Of("forest", "Forest_Large", Mood.Forest),
        new("level-crypt-boss", scene => ShowHall(scene, "Quest_Bram_020_BossArena", Mood.Throne)),
        new("level-forest-boss", scene => ShowHall(scene, "Quest_Fisherman_030_BossArena", Mood.Glade)),
        new("level-blocked", scene => scene.Create(BlockedWayNotice.Template)),
    ];

    /// <summary>
    /// The run ignores the scene it is given, because Play spawns the level by itself.
    /// </summary>
    static IEnumerable<TestScene> Of(string place, string spec, Mood mood) =>
    [
        new($"level-{place}-above", scene => LookFromAbove(scene, Grow(scene, SampleLevels.Order(spec), Bright(mood)))),
        new($"level-{place}-rooms", scene => ShowRooms(scene, WithEveryRoom(SampleLevels.Order(spec)), mood)),
        new($"level-{place}-run", _ => Play(spec)),
    ];

    public static void Play(string spec)
    {
        CharacterData hero = SampleHero.Veteran.Create();
        // Several quests can share a tag, so the first that is no boss arena is taken. First
        // throws if there is none.
        QuestRecord quest = QuestCollection.FromCSV().First(quest => quest.GeneratorTag == spec && !quest.IsBossArena);
        // The veteran may hold this quest already, and it must not enter his log twice.
        if (!hero.ActiveQuests.Exists(entry => entry.id == quest.Name))
            hero.AddQuestToLog(quest, allowDifficulties: false);
        hero.EnterDungeon(quest);
        // Set after EnterDungeon and before the spawn, so that this is the seed in place when the
        // level is made.
        hero.CurrentDungeonRandomSeed = Seed;
        GeneratedLevelScene.SpawnGeneratedLevel(quest);
    }

    static Mood Bright(Mood mood) => mood with { Sky = mood.Sky * 2.5f, Sun = mood.Sun * 1.8f };

    static void ShowHall(Scene scene, string questName, Mood mood)
    {
        QuestRecord quest = QuestCollection.FromCSV().Single(row => row.Name == questName);
        // The quest stores its seed as text, so one that is empty or not a whole number throws
        // here.
        ShowRooms(scene, SampleLevels.Order(quest, trophies: 60), mood, int.Parse(quest.GeneratorSeed, CultureInfo.InvariantCulture));
    }

    /// <summary>The small rooms are used up after one use, so that the large ones get their turn.</summary>
    static LevelOrder WithEveryRoom(LevelOrder order)
    {
        // Caps each room's count at one: 3 becomes 1, while 0 stays 0. The changes go into copies,
        // so the order passed in keeps its counts.
        LevelLayoutSpec layout = order.Location.LayoutSpec;
        layout = layout with { TemplateRooms = [.. layout.TemplateRooms.Select(room => room with { MaxCount = Math.Min(room.MaxCount, 1) })] };
        return order with { Location = order.Location with { LayoutSpec = layout } };
    }

    static void ShowRooms(Scene scene, LevelOrder order, Mood mood, int seed = Seed) =>
        scene.Child("Tour").Add<Tour>(tour => tour.Level = Grow(scene, order, mood, seed));

    static LevelGrid Grow(Scene scene, LevelOrder order, Mood mood, int seed = Seed)
    {
        // The order of steps matters: enemies can be found only after the level has entered the
        // scene, and they get their models here. The list is copied first, because adding models
        // changes the tree that is being searched.
        GeneratedLevel level = order.Grow(seed)!;
        level.Enter(scene);
        scene.Add<Atmosphere>(atmosphere => atmosphere.Mood = mood);
        foreach (EnemyNode enemy in scene.FindAll<EnemyNode>().ToList())
            enemy.Object.AddModel(enemy.DefinitionDao.VisualAssetName);
        return level.Root;
    }

    static void LookFromAbove(Scene scene, LevelGrid level)
    {
        // One tile of margin on each side. Y of an Area is the world's Z.
        Area bounds = Area.Around(level.Floors).Grow(level.TileSize);
        bool isWide = bounds.Size.X > bounds.Size.Y;
        // Lays the longer side across the screen. A wide level has north at the top; a deep one is
        // seen with west at the top, which is why its two sizes swap below.
        var look = Quaternion.LookAlong(isWide ? new(0, -1, 0.3f) : new(-0.3f, -1, 0));
        Camera camera = scene.Child("Camera").Add<Camera>();
        Vector2 size = isWide ? bounds.Size : new(bounds.Size.Y, bounds.Size.X);
        // Takes whichever needs more height. A level of 80 by 30 in a window of 1600 by 900 needs
        // 80 * 900 / 1600 = 45 for its width, which is more than its depth of 30.
        camera.FlatHeight = MathF.Max(size.Y, size.X * scene.Game.WindowSize.Y / scene.Game.WindowSize.X);
        camera.Object.Rotation = look;
        camera.Position = ((bounds.Min + bounds.Max) / 2).Raised() - (camera.Object.Forward * 45);
    }

    /// <summary>Shows one room of each kind for a second.</summary>
    sealed class Tour : Component
    {
        const float Stay = 1, Distance = 27;

        public LevelGrid Level { get; set; } = null!;

        /// <summary>
        /// Goes round until the token ends it. Level must be set by then and hold at least one room
        /// that is no corridor, as the first middle is read at once.
        /// </summary>
        protected override void OnStart() => Run(async token =>
        {
            Object.Add<Camera>(camera => camera.FieldOfView = 32);
            Object.Rotation = Quaternion.LookAlong(-TowardsCamera);
            // Keeps the first room of each template. False sorts before true, so templates with a
            // Custom value lead, and ordinal names keep the order the same under any culture.
            Vector3[] middles =
                [.. Level.Rooms.Where(room => !room.IsCorridor).DistinctBy(room => room.Template)
                    .OrderBy(room => room.Template!.Custom is null).ThenBy(room => room.Template!.Name, StringComparer.Ordinal)
                    .Select(room => Level.ToWorld(room.RoomDimensions.Center))];
            for (int room = 0; ; room = (room + 1) % middles.Length)
            {
                Position = middles[room] + (TowardsCamera * Distance);
                await Frame.Delay(Stay, token);
            }
        });
    }
}
