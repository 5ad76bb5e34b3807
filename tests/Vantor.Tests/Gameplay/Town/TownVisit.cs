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

    readonly WalkPath _path = new();

    public HeadlessGame Game => game;

    public CharacterData Hero => PlayerState.CharacterData;

    public PlayerController Avatar => PlayerController.Walking!;

    public NavigationMesh Mesh => game.World.Find<Ground>()!.Mesh;

    public Townsperson[] People => [.. game.World.FindAll<Townsperson>()];

    public bool IsFree => !Shows<Popup>() && game.Pointer.CanReach(game.World.Find<DungeonUI>()!.Background);

    /// <summary>The hero has handed in all quests before this one.</summary>
    public static TownVisit At(string quest, int trophies = 400)
    {
        var visit = new TownVisit(Engine.Game.Headless(TestScenes.Setup));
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
        for (int clicks = 0; !Shows<Popup>(); clicks++)
        {
            Assert.True(clicks < 60, $"The hero is stuck at {Avatar.Position} on his way to {goal}.");
            Mesh.FindPath(Avatar.Position, goal.Position, _path);
            Vector3 corner = _path.Points.FirstOrDefault(point => Vector3.Distance(point, Avatar.Position) > 0.5f, goal.Position);
            float reach = ClickReach;
            while (reach > 1 && IsCovered(StepTo(corner, reach)))
                reach--;
            game.ClickAt(game.Camera!.ToWindow(_path.Length < ClickReach ? PlainSightOf(goal) : StepTo(corner, reach))!.Value);
            game.Run(seconds: 0.6f);
        }
    }

    Vector3 StepTo(Vector3 corner, float reach) => Avatar.Position + (corner - Avatar.Position).Flat().AtMost(reach).Raised();

    /// <summary>A stall may be half hidden by who stands before it.</summary>
    Vector3 PlainSightOf(Component goal)
    {
        Vector3[] parts = [.. from height in (float[])[1, 2.5f] from side in (float[])[0, -1, 1] select goal.Position + new Vector3(side, height, 0)];
        return parts.FirstOrDefault(part => Equals(WhatIsAt(part), goal), parts[0]);
    }

    bool IsCovered(Vector3 point) => WhatIsAt(point) != null;

    /// <summary>The person or stall for which a click would be meant.</summary>
    object? WhatIsAt(Vector3 point) => game.World.Find<DungeonUI>()!.Background.FindBehind!(game.Camera!.ToWindow(point)!.Value);

    /// <summary>Answers whatever is open, and whatever follows it, with one key.</summary>
    public void AnswerAll(Key key)
    {
        for (int presses = 0; !IsFree; presses++)
        {
            Assert.True(presses < 300, $"{key} doesn't close {string.Join(" and ", game.World.FindAll<Popup>())}.");
            game.Strike(key);
            game.Run(seconds: 0.4f);
        }
    }
}
