using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.LevelGenerator;

/// <summary>In the scene of a location: grows the level of the quest that the hero has entered, and starts the run in it.</summary>
public sealed class GeneratedLevelScene : Component
{
    public static bool UseLevelGeneratorForQuest(QuestRecord quest) =>
        !string.IsNullOrEmpty(quest.GeneratorTag) || !string.IsNullOrEmpty(quest.PredefinedGraphName);

    /// <summary>Leaves the present scene for the quest's location, behind the loading picture. The hero must have entered the quest.</summary>
    public static void SpawnGeneratedLevel(QuestRecord quest) =>
        Game.Current.Scenes.LoadBehindPicture(LevelOrder.LocationOf(quest).EnvironmentSceneName).Drop();

    protected override void OnCreate()
    {
        CharacterData hero = PlayerState.CharacterData;
        if (TryGrow(hero) is not { } level)
        {
            TurnBack(hero);
            return;
        }
        level.Enter(Object);
        hero.CurrentDungeonStats.MandatoryDifficulty = level.Enemies.MandatoryDifficulty;
        hero.CurrentDungeonStats.TotalDifficulty = level.Enemies.TotalDifficulty;
        Game.World.Find<PlayerController>(hiddenToo: true)!.Position = Vector3.Zero;
        Game.Scenes.LoadAdded(DungeonTemplateScene.Name).Drop(this);
    }

    GeneratedLevel? TryGrow(CharacterData hero)
    {
        try
        {
            QuestRecord quest = hero.CurrentDungeonQuest ?? throw new InvalidOperationException("The hero has entered no quest.");
            var order = LevelOrder.For(quest, hero);
            int seed = hero.CurrentDungeonRandomSeed;
            GeneratedLevel? level = order.Grow(seed);
            if (level is null)
                hero.Analytics.TrackFailedDungeonGeneration(quest.GeneratorTag, seed, order.RequiredItems, quest.ShouldSavePet);
            return level;
        }
        catch (Exception error)
        {
            Log.Error(error, this);
            return null;
        }
    }

    /// <summary>Closes the run as an escape, which costs neither the quest nor trophies.</summary>
    void TurnBack(CharacterData hero)
    {
        hero.FinishDungeon(QuestResult.Escaped, "LevelGenerationFailed");
        Game.Scenes.Persistent.Create(BlockedWayNotice.Template);
        Game.Scenes.Load(DungeonMain.TownScene).Drop();
    }
}
