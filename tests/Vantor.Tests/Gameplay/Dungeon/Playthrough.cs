using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

/// <summary>A hand-made level that is played with the mouse and the keys. The hero starts at the origin of a hall of 25 x 25.</summary>
sealed class Playthrough : IDisposable
{
    /// <summary>Its task is only to find the exit.</summary>
    public const string ExploreQuest = "Quest_Bram_010";

    /// <param name="quest">Null makes the level a town.</param>
    public Playthrough(
        Action<HandMadeLevel> furnish, string? quest = ExploreQuest, Action<CharacterData>? prepare = null, GameSetup? setup = null,
        Action<DungeonMain>? configure = null)
    {
        Game = Engine.Game.Headless(setup ?? TestScenes.Setup);
        Game.RunFrame();
        CorvaneCore.Random.StaticRandom.Seed(1);
        Hero.TutorialCompleted = true;
        prepare?.Invoke(Hero);
        if (quest != null)
            HandMadeLevel.EnterQuest(quest);
        var level = new HandMadeLevel(Game.Scenes.Current);
        level.AddRoom(-2, -2, 2, 2);
        furnish(level);
        level.Start(configure: (run => run.SceneIsQuestLocation = quest != null) + configure);
        Game.RunFrame();
        (Avatar, Hud, Stats) = (The<PlayerController>(), The<DungeonUI>(), Hero.CurrentDungeonStats);
        PressUntil(Key.Space, () => IsLevelUncovered);
    }

    public HeadlessGame Game { get; }

    public CharacterData Hero => PlayerState.CharacterData;

    public PlayerController Avatar { get; }

    public DungeonUI Hud { get; }

    /// <summary>Of this run, also when it is over.</summary>
    public DungeonAttemptStats Stats { get; }

    public bool IsInTown => Game.Scenes.Current.Name == DungeonMain.TownScene;

    bool IsLevelUncovered => Game.Pointer.CanReach(Hud.Background);

    public void Dispose() => Game.Dispose();

    public T The<T>() where T : class => Game.World.Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    public bool Shows<T>() where T : class => Game.World.Find<T>() != null;

    public float DistanceTo(Vector3 point) => Vector3.Distance(Avatar.Position, point);

    public void ClickOn(Vector3 point) => Game.ClickAt(Game.Camera!.ToWindow(point)!.Value);

    /// <summary>Clicks his way there, a few metres at a time, until he has arrived or <paramref name="until"/> holds.</summary>
    public void WalkTo(Vector3 goal, Func<bool>? until = null)
    {
        until ??= () => DistanceTo(goal) < 0.2f;
        for (int clicks = 0; !until(); clicks++)
        {
            Assert.True(clicks < 60, $"The hero is stuck at {Avatar.Position} on his way to {goal}.");
            if (IsLevelUncovered)
                ClickOn(Vector3.Lerp(Avatar.Position, goal, MathF.Min(1, 4 / DistanceTo(goal))));
            for (int frame = 0; frame < 20 && !until(); frame++)
                Game.RunFrame();
        }
    }

    /// <summary>Walks on until something opens by itself.</summary>
    public void WalkInto<TPopup>(Vector3 goal) where TPopup : class => WalkTo(goal, Shows<TPopup>);

    /// <summary>Walks up to something and presses the action button.</summary>
    public void Use(Vector3 place)
    {
        WalkTo(place, () => Hud.ActionButton.IsActive && DistanceTo(place) < 3);
        PressUntil(Key.E, () => !Hud.ActionButton.IsActive);
    }

    /// <summary>Waits for a popup, and presses a key until it has closed.</summary>
    public void Answer<TPopup>(Key key) where TPopup : Component
    {
        Game.RunUntil(Shows<TPopup>);
        TPopup popup = The<TPopup>();
        PressUntil(key, () => popup == null);
        Game.Run(seconds: 0.5f);
    }

    /// <summary>Presses a key a few times a second, as somebody would who waits for a screen to be ready.</summary>
    public void PressUntil(Key key, Func<bool> isDone)
    {
        for (int presses = 0; !isDone(); presses++)
        {
            Assert.True(presses < 200, $"{key} does nothing.");
            Game.Strike(Game.Pointer.IsPressAwaited ? Key.Space : key);
            for (int frame = 0; frame < 25 && !isDone(); frame++)
                Game.RunFrame();
        }
    }

    public void Hold(float seconds, params Key[] keys)
    {
        Array.ForEach(keys, key => Game.Keyboard.Press(key, isSure: true));
        Game.Run(seconds);
        Array.ForEach(keys, Game.Keyboard.Release);
    }

    /// <summary>Chooses a waypoint on the map.</summary>
    public void TeleportTo(Vector3 waypoint)
    {
        OpenMap();
        Game.ClickAt(OnMap(waypoint));
        PressUntil(Key.Enter, () => DistanceTo(waypoint) < 0.1f);
    }

    public void OpenMap()
    {
        Game.Strike(Key.M);
        Game.Run(seconds: 0.5f);
    }

    /// <summary>The pixel at which the open map shows a place.</summary>
    public Vector2 OnMap(Vector3 place) => Vector2.Transform((Hud.Map.Chart.Size / 2) + Hud.Map.Chart.View.WorldToMap(place), Hud.Map.Chart.ToWindow);

    /// <summary>Chooses to escape in the settings.</summary>
    public void Escape()
    {
        Hero.AddDungeonEscapeTokens(1, "Test");
        Game.Strike(Key.Escape);
        Game.Run(seconds: 0.5f);
        Game.Click("Escape");
    }

    /// <summary>Fails unless the player has the hero and the HUD back.</summary>
    public void AssertFree()
    {
        Game.Run(seconds: 1);
        Vector3 before = Avatar.Position;
        WalkTo(before + new Vector3(0, 0, -3), () => DistanceTo(before) > 0.5f);
        Assert.True(Hud.MapButton.CanInteract, "The map button is gone.");
        Assert.True(Hud.SettingsButtonContainer.IsActiveInWorld, "The settings button is gone.");
    }
}
