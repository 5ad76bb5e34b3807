/*
 * Joins one running game to the parts that play it, which all hold this player and reach the game
 * and each other through him. Life makes a new one for each evening but hands on the same diary
 * and dice. The constructor hooks the watch and the reflexes to the end of each frame, so they
 * work while other code waits for the game. The remaining members look at the game afresh on each
 * call.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;

namespace Vantor.Bot;

/// <summary>Somebody in front of a running game. He may look at all of it, but changes it only with his <see cref="Hands"/>.</summary>
public sealed class Player
{
    public Player(HeadlessGame game, Temper temper, Diary diary, Random dice)
    {
        (Game, Temper, Diary, Dice) = (game, temper, diary, dice);
        // Each part receives a player who isn't finished: the four properties above are set, but
        // parts created further down are still null.
        Hands = new(this);
        Legs = new(this);
        Haste = new(this);
        Reflexes = new(this);
        var watch = new Watch(this);
        // The watch comes first, so if it throws, the reflexes don't act on that frame.
        game.FrameEnded = () =>
        {
            watch.Look();
            Reflexes.Act();
        };
    }

    public HeadlessGame Game { get; }
    public Temper Temper { get; }
    public Diary Diary { get; }

    /// <summary>For his whims. The game has dice of its own.</summary>
    public Random Dice { get; }

    public Hands Hands { get; }
    public Legs Legs { get; }
    internal Haste Haste { get; }
    internal Reflexes Reflexes { get; }

    public CharacterData Hero => PlayerState.CharacterData;
    public PlayerController? Avatar => PlayerController.Walking;
    /// <summary>
    /// Needs a walking avatar and throws without one.
    /// </summary>
    public Vector3 Place => Avatar!.Position;
    /// <summary>
    /// Also found while it is hidden, so a result doesn't mean that it is on the screen.
    /// </summary>
    public DungeonUI? Hud => Game.World.Find<DungeonUI>(hiddenToo: true);
    public float HealthShare => (float)Hero.Health / Hero.GetCombatSpec(isPetAlive: true).MaxHealth;
    /// <summary>
    /// False while a scene loads, even if the current one is the town.
    /// </summary>
    public bool IsInTown => Game.Scenes.Current.Name == DungeonMain.TownScene && !Game.Scenes.IsLoading;

    /// <summary>Whether a click would reach the level.</summary>
    public bool IsFree => Hud is { } hud && Game.Pointer.CanReach(hud.Background) && !Sees<Popup>();

    public T? Find<T>() where T : class => Game.World.Find<T>();

    public bool Sees<T>() where T : class => Find<T>() != null;

    public void Tell(string sentence) => Diary.Write(sentence);

    /// <summary>Says what went wrong, where, and with what on the screen.</summary>
    public StuckException Stuck(string what)
    {
        string[] popups = [.. Game.World.FindAll<Popup>().Select(popup => popup.GetType().Name)];
        // Asks whether PlayerState is initialised before touching the hero, as he may get stuck
        // before a save is loaded.
        string quest = PlayerState.IsInitialised && Hero.CurrentDungeonQuest is { } run ? $", {run.Name}, seed {Hero.CurrentDungeonRandomSeed}" : "";
        // Five metres beyond its own range still count as near: a place with range 4 is listed up
        // to 9 metres away.
        IEnumerable<string> near = Game.World.FindAll<EncounterContainer>()
            .Where(place => place.Encounters.Count > 0 && Vector3.Distance(place.Position, Place) < place.AggroRange + 5)
            .Select(place => $"{place.Object.Name} at {place.Position:F1} with range {place.AggroRange}");
        return new($"{what} Scene {Game.Scenes.Current.Name}{quest}; hero at {Avatar?.Position:F1}; " +
            $"open: [{string.Join(", ", popups)}]; near: [{string.Join(", ", near)}]");
    }
}
