/*
 * Throws random keys, clicks and sudden moves at the game and then checks that the player can get
 * back to a state where he controls the hero. Begin prepares a well-equipped hero in a dungeon or
 * in the town, Fidget performs one random deed, and IsFree decides whether control has returned.
 * The seed fixes the start and the random choices, so a failing case can be repeated.
 */
using CorvaneCore.Random;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

/// <summary>A player who clicks and strikes at random, at moments that nobody has thought of. Any logged error fails the test.</summary>
public sealed class FidgetTests
{
    const int Deeds = 500;

    /// <summary>
    /// E and Enter are listed twice, so each is drawn in 2 of 19 strikes and the others in 1 of 19.
    /// </summary>
    static readonly Key[] Keys =
    [
        Key.E, Key.E, Key.Enter, Key.Enter, Key.Space, Key.Escape, Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4,
        Key.Q, Key.R, Key.M, Key.B, Key.G, Key.H, Key.K, Key.J, Key.T,
    ];

    /// <summary>An even one begins in the trial crypt, an odd one in the town.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(0, 6)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_he_does_he_gets_his_hero_and_his_buttons_back(int seed)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        game.RunFrame();
        // The game's own random numbers and the player's choices come from different generators,
        // so both need the seed for a run to be repeatable.
        StaticRandom.Seed(seed);
        var chance = new Random(seed);
        Begin(game, seed);

        for (int deed = 0; deed < Deeds; deed++)
        {
            Fidget(game, chance);
            // The product of two random numbers favours short pauses: 0.15 seconds on average, and
            // always below 0.6, so many deeds fall into the middle of animations and transitions.
            game.Run(seconds: 0.6f * chance.NextSingle() * chance.NextSingle());
        }

        for (int tries = 0; !IsFree(game); tries++)
        {
            Assert.True(tries < 200, $"Stuck in {game.Scenes.Current.Name} with [{string.Join(", ", game.World.FindAll<Popup>())}] open.");
            // Escape is struck only while something is in the way. With nothing open it would
            // bring up the settings, and the hero would never count as free; in that case the loop
            // just waits.
            if (game.Pointer.IsPressAwaited || game.World.Find<DungeonUI>() is not { } hud || !game.Pointer.CanReach(hud.Background))
                game.Strike(Key.Escape);
            game.Run(seconds: 0.7f);
        }
    }

    /// <summary>
    /// The remainders keep both pets within three types and make them differ: seed 2 gives type 2
    /// and the spare type 0.
    /// </summary>
    static void Begin(HeadlessGame game, int seed)
    {
        var hero = new SampleHero
        {
            Level = 1 + (seed % 5),
            Coins = 5000,
            Tokens = 3,
            Masteries = 1,
            Stock = 3,
            SpareItems = 4,
            QuestSlots = 3,
            Pet = (PetType)(seed % 3),
            OtherPets = [(PetType)((seed + 1) % 3)],
        }.Apply();
        if (seed % 2 == 0)
        {
            TownScenes.AdvanceStory(hero, TrialCrypt.Quest);
            // The quest is entered before the level is built, and the level starts only after it
            // has been furnished.
            HandMadeLevel.EnterQuest(TrialCrypt.Quest);
            var level = new HandMadeLevel(game.Scenes.Current);
            TrialCrypt.Furnish(level);
            level.Start();
        }
        else
        {
            TownScenes.AdvanceStory(hero, "Quest_Fisherman_010");
            // Two finished quests give the player something to hand in when he arrives in the
            // town.
            hero.ActiveQuests.Take(2).ToList().ForEach(quest => quest.taskCompleted = true);
            game.RunUntilDone(game.Scenes.Load(DungeonMain.TownScene));
        }
        game.Run(seconds: 0.5f);
    }

    static void Fidget(HeadlessGame game, Random chance)
    {
        // Half of the deeds are keys, 25 in 100 buttons, 13 steps to an encounter and 12 clicks
        // anywhere. A choice that isn't possible falls through: a 60 with no button in reach
        // becomes a step if the hero is free, otherwise a random click.
        int whim = chance.Next(100);
        if (whim < 50)
            game.Strike(Keys[chance.Next(Keys.Length)]);
        else if (whim < 75 && Pick(ButtonsInReach(game)) is { } button)
            game.ClickAt(button.MiddleInWindow);
        else if (whim < 88 && IsFree(game) && Pick(game.World.FindAll<EncounterContainer>()) is { } container)
            StepUpTo(game, container);
        else
            game.ClickAt(game.WindowSize * new Vector2(chance.NextSingle(), chance.NextSingle()));

        T? Pick<T>(IEnumerable<T> things) where T : class => things.ToArray() is { Length: > 0 } all ? all[chance.Next(all.Length)] : null;
    }

    static IEnumerable<Button> ButtonsInReach(Game game) =>
        game.Canvases.SelectMany(canvas => canvas.Root.FindAll<Button>()).Where(game.Pointer.CanReach);

    /// <summary>Spares him the way, which he would never find.</summary>
    static void StepUpTo(Game game, EncounterContainer container)
    {
        // Aims at the spot in front of the container and does nothing if the ground offers no
        // place near it.
        if (game.World.Find<Ground>()!.Mesh.FindNearest(container.Position + container.Object.Forward) is { } place)
            PlayerController.Walking!.SetPosition(place);
    }

    /// <summary>
    /// An open hud isn't enough: background, map and settings must be reachable by the pointer, and
    /// the hero must be steerable and not be moved by the game itself.
    /// </summary>
    static bool IsFree(Game game) => game.World.Find<DungeonUI>() is { IsDungeonEscapeAllowed: true } hud
        && game.Pointer.CanReach(hud.Background) && game.Pointer.CanReach(hud.MapButton) && game.Pointer.CanReach(hud.SettingsButtonContainer)
        && game.World.Find<HeroSteering>() != null && PlayerController.Walking is { IsKinematic: false };
}
