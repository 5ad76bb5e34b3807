/*
 * Plays the town as a person with a mouse and keys would, so that tests meet the same clicks,
 * popups and obstacles. At builds a headless game, brings the story to a given quest and loads the
 * town through ComeHome. Visit then clicks towards a goal until a popup opens, and AnswerAll
 * presses one key until nothing covers the town any more. Both let game time pass between inputs
 * and fail with a message rather than loop for good.
 */
using CorvaneCore.Random;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Town;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;

namespace Vantor.Tests.Gameplay.Town;

/// <summary>A player in the real town, with a mouse and keys.</summary>
sealed class TownVisit(HeadlessGame game) : IDisposable
{
    const float ClickReach = 4;

    /// <summary>
    /// Refilled by each WayTo call, so its points hold only until the next one.
    /// </summary>
    readonly WalkPath _path = new();

    public HeadlessGame Game => game;

    public CharacterData Hero => PlayerState.CharacterData;

    public PlayerController Avatar => PlayerController.Walking!;

    public NavigationMesh Mesh => game.World.Find<Ground>()!.Mesh;

    public Townsperson[] People => [.. game.World.FindAll<Townsperson>()];

    /// <summary>
    /// Asks the pointer too, because something other than a Popup may still lie over the background
    /// and swallow clicks.
    /// </summary>
    public bool IsFree => !Shows<Popup>() && game.Pointer.CanReach(game.World.Find<DungeonUI>()!.Background);

    /// <summary>The hero has handed in all quests before this one.</summary>
    public static TownVisit At(string quest, int trophies = 400)
    {
        var visit = new TownVisit(Engine.Game.Headless(TestScenes.Setup));
        // Seeded after the game is set up, so numbers drawn during setup don't shift those the
        // story and the town get.
        StaticRandom.Seed(1);
        TownScenes.AdvanceStory(new SampleHero { Level = 20, Trophies = trophies }.Create(), quest);
        visit.ComeHome();
        return visit;
    }

    public void ComeHome()
    {
        game.RunUntilDone(game.Scenes.Load(DungeonMain.TownScene));
        game.Run(seconds: 0.1f);
    }

    public void Dispose() => game.Dispose();

    public bool Shows<T>() where T : class => game.World.Find<T>() != null;

    public EncounterContainer? Container(string name) => game.World.FindAll<EncounterContainer>().SingleOrDefault(found => found.Object.Name == name);

    /// <summary>Walks up to it, clicks it and waits for what it opens.</summary>
    public void Visit(Component goal)
    {
        // The aim is worked out anew for each click, as hero and goal both move. Sixty clicks give
        // him 2 + 59 * 0.6 = 37.4 seconds. An open popup ends the visit before any click.
        for (int clicks = 0; !Shows<Popup>(); clicks++)
        {
            Assert.True(clicks < 60, $"The hero is stuck at {Avatar.Position} on his way to {goal}.");
            game.ClickAt(PlainSightOf(goal) ?? WayTo(goal));
            game.Run(seconds: clicks == 0 ? 2 : 0.6f);
        }
    }

    /// <summary>Where a click would be meant for it. A stall may be half hidden by who stands before it.</summary>
    Vector2? PlainSightOf(Component goal)
    {
        // Tries the middle before the sides, low before high; the first point that hits wins.
        foreach (var (height, side) in ((float, float)[])[(1, 0), (1, -1), (1, 1), (2.5f, 0), (2.5f, -1), (2.5f, 1)])
        {
            // The pixel counts only if no other element lies over the background there and the
            // thing found behind it belongs to the goal's own object.
            if (game.Camera!.ToWindow(goal.Position + new Vector3(side, height, 0)) is { } pixel
                && game.Pointer.ElementAt(pixel) is { Name: "Background" } ground && ground.FindBehind!(pixel) is Component found && found.Object == goal.Object)
            {
                return pixel;
            }
        }
        return null;
    }

    Vector2 WayTo(Component goal)
    {
        Mesh.FindPath(Avatar.Position, goal.Position, _path);
        // Skips path points he is already standing on; with none left, the goal itself is the
        // corner.
        Vector3 corner = _path.Points.FirstOrDefault(point => Vector3.Distance(point, Avatar.Position) > 0.5f, goal.Position);
        if (_path.Length < ClickReach)
            return game.Camera!.ToWindow(goal.Position + Vector3.UnitY)!.Value;
        // Shortens the step from 4 to 1 in halves until the click would not land on a container,
        // which would open it instead of moving him. If all seven points hit one, the shortest is
        // used.
        Vector2 pixel = default;
        for (float reach = ClickReach; reach > 0.5f; reach -= 0.5f)
        {
            pixel = game.Camera!.ToWindow(Avatar.Position + (corner - Avatar.Position).Flat().AtMost(reach).Raised())!.Value;
            if (game.World.Find<DungeonUI>()!.Background.FindBehind!(pixel) is not EncounterContainer)
                break;   // the ground is in plain sight there, too
        }
        return pixel;
    }

    /// <summary>Answers whatever is open, and whatever follows it, with one key.</summary>
    public void AnswerAll(Key key)
    {
        // Asked again 0.4 seconds after each press, which gives a following popup time to open.
        for (int presses = 0; !IsFree; presses++)
        {
            Assert.True(presses < 300, $"{key} doesn't close {string.Join(" and ", game.World.FindAll<Popup>())}.");
            game.Strike(key);
            game.Run(seconds: 0.4f);
        }
    }
}
